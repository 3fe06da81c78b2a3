const charWidth = 7;

/** HTML, width, end offset and duration of the marquee. */
export function crawlOf(lines: readonly string[], separatorColour: string) {
  const separator = `<span style='color:${separatorColour};'> // </span>`;
  const joined = lines.join(separator);
  const width = joined.length * charWidth || 1;
  return {
    /** Repeated three times so that the marquee never runs empty. */
    html: [joined, joined, joined].join(separator),
    width,
    end: -width / 3,
    duration: 20 * width,
  };
}
