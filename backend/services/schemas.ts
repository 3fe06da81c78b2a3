import { z } from 'zod';
import { toPaise } from '../world/money';

/**
 * One line of text. Put every pattern on this: a string that is too long gets no further, and a pattern can take
 * minutes on one.
 */
export const text = z.string().max(500, { abort: true });

/** A number, or a number in a string: queries have only strings, and the app's bodies have both. */
export const numeric = z
  .union([z.number(), text.regex(/^-?\d+(\.\d+)?(e-\d+)?$/)])
  .transform(Number)
  .pipe(z.number());

export const id = numeric.pipe(z.int().positive());

/** An amount in rupees. Parses to paise. */
export const paise = numeric.pipe(z.number().nonnegative()).transform(toPaise);

/** "true" or "false" in a query. */
export const flag = z.stringbool();

export const pincode = text.regex(/^\d{6}$/, 'Enter a valid pincode');

/** A mobile number, with or without "+91". Parses to its ten digits. */
export const phone = text
  .regex(/^(\+91)?\d{10}$/, 'Enter a valid mobile number')
  .transform((number) => number.slice(-10));

const blanks: unknown[] = [null, '', 'null', 'undefined'];

/** A value that the app may not know. Absent, null, "", "null" and "undefined" all parse to undefined. */
export const maybe = <Schema extends z.ZodType>(schema: Schema) =>
  z.preprocess((value) => (blanks.includes(value) ? undefined : value), schema.optional()).optional();

const count = numeric.pipe(z.int().nonnegative());

/** The fields of a paged query: `z.object({ ...paging, status })`. Pages count from 1. */
export const paging = { page: maybe(count), limit: maybe(count) };

export type Paging = { page?: number; limit?: number };

/** The items on the requested page, at most 100. */
export function paged<Item>(items: Item[], { page, limit }: Paging, defaultLimit = 10) {
  const size = Math.min(limit || defaultLimit, 100);
  const start = ((page || 1) - 1) * size;
  return items.slice(start, start + size);
}
