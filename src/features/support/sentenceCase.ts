export const capitalizeFirstWordOfSentences = (text: string) =>
  text
    .toLowerCase()
    .replace(/(^|[.?!]\s+)[a-z]/g, (start) => start.toUpperCase())
    .replace(/\bi\b/g, 'I');
