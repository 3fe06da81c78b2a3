import { describeFailure } from '#/net/log';
import { logLine } from '#/platform/crashLog';

/** Extracts only the message from an error or a response. */
function messageText(message: unknown): string {
  if (typeof message !== 'object' || message instanceof Error) return describeFailure(message ?? '');
  const { message: text, error } = (message ?? {}) as { message?: unknown; error?: unknown };
  return [text, error].find((words) => typeof words === 'string') ?? '';
}

/** Adds a line to the crash log; never throws. */
export function logCrashlytics(line: string) {
  try {
    logLine(line);
  } catch {
    // Logging is best effort.
  }
}

/** Logs a failure to the crash log, tagged with where it happened. */
export const recordLog = (tag: string, message?: unknown) =>
  logCrashlytics(`${tag}==> ${messageText(message)}`);
