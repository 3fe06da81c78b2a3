/** An expected error, sent as `{ ...fields, message }`. The shopper may read the message. 401 is for bad tokens only. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly statusCode = 400,
    readonly fields: Record<string, unknown> = {},
  ) {
    super(message);
  }
}
