const longest = 200;
let lines: string[] = [];

/** Stub for the crash reporter's log; the SDK call goes here once the retailer's account is available. */
export function logLine(line: string) {
  lines = [...lines.slice(1 - longest), line];
}

/** The log of this session, oldest line first. */
export const loggedLines = (): readonly string[] => lines;
