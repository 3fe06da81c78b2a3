export type ReturnReason = {
  id: number;
  name: string;
  forReturn: boolean;
  forExchange: boolean;
  needsPhoto: boolean;
  subReasons: { id: number; name: string }[];
};

const reasons: (Partial<Omit<ReturnReason, 'subReasons'>> & { name: string; details?: string[] })[] = [
  { name: 'It does not fit', details: ['Too tight', 'Too loose', 'Too short', 'Too long'] },
  {
    name: 'Damaged or faulty',
    needsPhoto: true,
    details: ['Torn or has a hole', 'Stained', 'Broken zip or button'],
  },
  { name: 'I got the wrong item', needsPhoto: true },
  { name: 'Not as pictured', forExchange: false, details: ['The colour', 'The fabric', 'The cut'] },
  { name: 'I ordered the wrong size', forReturn: false },
  { name: 'I changed my mind', forExchange: false },
];

/** In the order in which they are offered. Orders keep names, not ids. */
export const returnReasons = reasons.map(
  ({ details = [], ...reason }, index): ReturnReason => ({
    id: index + 1,
    forReturn: true,
    forExchange: true,
    needsPhoto: false,
    subReasons: details.map((name, position) => ({ id: (index + 1) * 100 + position + 1, name })),
    ...reason,
  }),
);
