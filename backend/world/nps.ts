import type { Clock } from './clock';
import type { Customer } from './customers';
import type { Saved } from './storage';

export const formTypes = ['online_order', 'return_order', 'store_order'] as const;
export type FormType = (typeof formTypes)[number];

type Response = {
  customerId: number;
  formType: FormType;
  /** The number of the order or store bill. */
  number: string;
  at: number;
  /** Scores from 1 to 10; 0 was not chosen. */
  recommendation: number;
  experience: number;
  text: string;
  source: string;
};

/** Answers to the feedback form. Each holds the whole answer, so it replaces the earlier one for the same form. */
export function createNps(clock: Clock, saved: Saved) {
  const responses = saved<Record<string, Response>>('npsResponses', {});
  return {
    answer({ id: customerId }: Customer, answer: Omit<Response, 'customerId' | 'at'>) {
      responses[`${answer.formType} ${answer.number}`] = { ...answer, customerId, at: clock.now() };
    },
    of: ({ id }: Customer) => Object.values(responses).filter(({ customerId }) => customerId === id),
  };
}
