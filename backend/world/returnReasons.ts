export type ReturnReason = {
  id: number;
  name: string;
  forReturn: boolean;
  forExchange: boolean;
  needsPhoto: boolean;
  subReasons: { id: number; name: string }[];
};

const reasons: (Partial<ReturnReason> & Pick<ReturnReason, 'id' | 'name'>)[] = [
  {
    id: 1,
    name: 'It does not fit',
    subReasons: [
      { id: 101, name: 'Too tight' },
      { id: 102, name: 'Too loose' },
      { id: 103, name: 'Too short' },
      { id: 104, name: 'Too long' },
    ],
  },
  {
    id: 2,
    name: 'Damaged or faulty',
    needsPhoto: true,
    subReasons: [
      { id: 201, name: 'Torn or has a hole' },
      { id: 202, name: 'Stained' },
      { id: 203, name: 'Broken zip or button' },
    ],
  },
  { id: 3, name: 'I got the wrong item', needsPhoto: true },
  {
    id: 4,
    name: 'Not as pictured',
    forExchange: false,
    subReasons: [
      { id: 401, name: 'The colour' },
      { id: 402, name: 'The fabric' },
      { id: 403, name: 'The cut' },
    ],
  },
  { id: 5, name: 'I ordered the wrong size', forReturn: false },
  { id: 6, name: 'I changed my mind', forExchange: false },
];

/**
 * In the order in which they are offered. Apps that are open send the ids, so a new reason gets a new id, wherever it
 * stands. Orders keep names, not ids.
 */
export const returnReasons = reasons.map(
  (reason): ReturnReason => ({
    forReturn: true,
    forExchange: true,
    needsPhoto: false,
    subReasons: [],
    ...reason,
  }),
);
