/** The backend's clock: real time, which tests can advance. */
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
