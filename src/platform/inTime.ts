import { afterShown } from './afterShown';

/**
 * Resolves to the answer, or rejects when it takes longer than `time` milliseconds. A stay in another app or in a
 * dialog of the phone does not count.
 */
export async function inTime<Answer>(answer: Promise<Answer>, time: number, what: string): Promise<Answer> {
  let cancel = () => {};
  const tooLate = new Promise<never>((_, reject) => {
    cancel = afterShown(time, () => reject(new Error(`no ${what} in time`)));
  });
  try {
    return await Promise.race([answer, tooLate]);
  } finally {
    cancel();
  }
}
