/** Resolves to the answer, or rejects when it takes longer than `time` milliseconds. */
export async function inTime<Answer>(answer: Promise<Answer>, time: number, what: string): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`no ${what} in time`)), time);
  });
  try {
    return await Promise.race([answer, tooLate]);
  } finally {
    clearTimeout(timer);
  }
}
