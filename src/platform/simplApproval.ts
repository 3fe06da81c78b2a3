type SimplApproval = {
  /** Resolves to the provider's approval, an empty string, or one that begins with "Failed". */
  checkSimplApproval(phone: string, email: string): Promise<string>;
};

/**
 * Stands in for the pay-later provider's pre-approval: it approves everybody, and the services decide about linking
 * and credit. Set it to undefined to go without the provider.
 */
export const simplApproval: SimplApproval | undefined = {
  checkSimplApproval: async () => `test-approval-${Math.random().toString(36).slice(2)}`,
};
