const lettersToPoints = 7;

/** What a line that runs through shows, how wide it is laid out, and how it moves. */
export function crawlOf(lines: readonly string[], separatorColour: string) {
  const separator = `<span style='color:${separatorColour};'> // </span>`;
  const joined = lines.join(separator);
  const width = joined.length * lettersToPoints || 1;
  return {
    /** Three times, so that there is always some of it in view. */
    html: [joined, joined, joined].join(separator),
    width,
    end: -width / 3,
    duration: 20 * width,
  };
}
