/** The shop's own time: the real one, unless a test lets some pass. */
export function createClock() {
  let passed = 0;
  return {
    now: () => Date.now() + passed,
    pass(milliseconds: number) {
      passed += milliseconds;
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
