/** Letters, digits and marks of plain English; the services store nothing else. */
export const validCharactersPattern = (text: string) => /^[ -~]*$/.test(text);

export const isValidInstagramHandle = (text: string) => /^[a-z\d._]+$/i.test(text);

// No two neighbouring parts of these patterns can take the same text, so a long one is read in one go.
const emailPattern = /^[^\s@]+@([^\s@.]+\.)+[^\s@.]+$/;
const urlPattern = new RegExp(
  [
    '^(https?://)?',
    '(((?!-)[a-z\\d-]+(?<!-)\\.)+[a-z]{2,}|\\d{1,3}(\\.\\d{1,3}){3})',
    '(:\\d+)?',
    '(/[-a-z\\d%_.~+]*)*',
    '(\\?[;&a-z\\d%_.~+=-]*)?',
    '(#[-a-z\\d_]*)?$',
  ].join(''),
  'i',
);

/** Whether the text is a web address; with a domain, one of that very domain. */
export function validateURL(url: string, domain = ''): boolean {
  if (!urlPattern.test(url)) return false;
  return !domain || url.replace(/^(https?:\/\/)?(www\.)?/i, '').split('/')[0] === domain;
}

const isAddressLine = (value: string) => value.length >= 1 && value.length <= 100;

const rules: Record<string, ((value: string, domain?: string) => boolean) | undefined> = {
  name: (value) => /[a-z]/i.test(value),
  phone: (value) => /^\d{10}$/.test(value),
  email: (value) => emailPattern.test(value),
  zip: (value) => /^\d{6}$/.test(value),
  city: (value) => value.length > 0,
  state: isAddressLine,
  address1: isAddressLine,
  address2: isAddressLine,
  url: validateURL,
  insta: isValidInstagramHandle,
};

/** Whether a form may take what was typed into a field of this kind. */
export function validateInput(kind: string, value?: string | null, domain?: string): boolean {
  const rule = rules[kind];
  if (value == null) return !rule;
  return validCharactersPattern(value) && (rule?.(value, domain) ?? true);
}
