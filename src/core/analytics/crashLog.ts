import { describeFailure } from '#/net/log';
import { logLine } from '#/platform/crashLog';

/** Of an error, or of a service's answer, only the words that say what went wrong. */
function wording(message: unknown): string {
  if (typeof message !== 'object' || message instanceof Error) return describeFailure(message ?? '');
  const { message: text, error } = (message ?? {}) as { message?: unknown; error?: unknown };
  return [text, error].find((words) => typeof words === 'string') ?? '';
}

/** One line for the crash report; it never fails. */
export function logCrashlytics(line: string) {
  try {
    logLine(line);
  } catch {
    // Without the line the app is no worse off.
  }
}

/** Notes a failure for the crash report under the name of the place where it happened. */
export const recordLog = (tag: string, message?: unknown) => logCrashlytics(`${tag}==> ${wording(message)}`);
