/** Printable ASCII only; the backend stores nothing else. */
export const validCharactersPattern = (text: string) => /^[ -~]*$/.test(text);

export const isValidInstagramHandle = (text: string) => /^[a-z\d._]+$/i.test(text);

// Adjacent parts of these patterns never overlap, which avoids catastrophic backtracking.
const emailPattern = /^[^\s@]+@([^\s@.]+\.)+[^\s@.]+$/;
const urlPattern = new RegExp(
  [
    '^(https?://)?',
    // Without a lookbehind, which Safari before 16.4 cannot read.
    '(([a-z\\d]+(-+[a-z\\d]+)*\\.)+[a-z]{2,}|\\d{1,3}(\\.\\d{1,3}){3})',
    '(:\\d+)?',
    '(/[-a-z\\d%_.~+]*)*',
    '(\\?[;&a-z\\d%_.~+=-]*)?',
    '(#[-a-z\\d_]*)?$',
  ].join(''),
  'i',
);

/** Whether the string is a URL and, if `domain` is given, on exactly that domain. */
export function validateURL(url: string, domain = ''): boolean {
  if (!urlPattern.test(url)) return false;
  return !domain || url.replace(/^(https?:\/\/)?(www\.)?/i, '').split('/')[0] === domain;
}

export const digitsOf = (text: string) => text.replace(/\D/g, '');

/** The digits of a mobile number, without a country code or 0 in front of the ten that it needs. */
export const phoneDigits = (text: string) => digitsOf(text).replace(/^(91|0)(?=[6-9]\d{9}$)/, '');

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

/** Whether the value is valid for this kind of field. */
export function validateInput(kind: string, value?: string | null, domain?: string): boolean {
  const rule = rules[kind];
  if (value == null) return !rule;
  return validCharactersPattern(value) && (rule?.(value, domain) ?? true);
}
