/** Coin history filters: chip label and API argument. */
export const allPointsChips = [
  { name: 'All', arg: 'all' },
  { name: 'Earned', arg: 'credit' },
  { name: 'Redeemed', arg: 'debit' },
  { name: 'Expired', arg: 'expiry' },
] as const;

export const getChipArgument = (name: string) =>
  allPointsChips.find((chip) => chip.name === name)?.arg ?? null;
