type SimplApproval = {
  /** Gives the provider's approval, an empty text, or one that begins with "Failed". */
  checkSimplApproval(phone: string, email: string): Promise<string>;
};

/**
 * The pay-later provider's check of a shopper. It comes with the provider's own kit, which the app does not carry;
 * without it an order goes on without an approval.
 */
export const simplApproval: SimplApproval | undefined = undefined;
