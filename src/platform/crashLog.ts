const longest = 200;
let lines: string[] = [];

/** Stands in for the crash report's log; whoever has the retailer's account hands the line on from here. */
export function logLine(line: string) {
  lines = [...lines.slice(1 - longest), line];
}

/** The log of this run, oldest line first. */
export const loggedLines = (): readonly string[] => lines;
