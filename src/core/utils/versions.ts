/** 1 when the candidate is the later of two three-part versions, else 0. */
export function isGreaterVersion(candidate?: string | null, current?: string | null): 0 | 1 {
  const [theirs, ours] = [candidate, current].map((version) => (version ?? '').split('.').map(Number));
  if (theirs.length !== 3 || ours.length !== 3) return 0;
  const firstOther = theirs.findIndex((part, index) => part !== ours[index]);
  return theirs[firstOther] > ours[firstOther] ? 1 : 0;
}
