/*
 * Turns what the shopper chose for an order line into the body of a return or exchange request,
 * and picks the reasons to offer for either mode.
 */
import type { Reason, ReturnRequest, SubReason } from './orderTypes';

export type ReturnMode = 'return' | 'exchange';

/** What the shopper chose in the return or exchange sheet. */
export type ReturnChoice = {
  reason: Reason;
  subReason?: SubReason;
  /** The size wanted in exchange; absent for a return. */
  variantId?: number | string;
};

export type ReturnedLine = {
  orderId: string;
  lineItemId: number | string;
  productId: number | null;
  quantity: number;
};

/**
 * The mode completes the key, so 'exchange' reads `allow_in_exchange`. `filter` makes a new array,
 * which lets `sort` work in place without reordering the caller's list.
 */
export const reasonsFor = (mode: ReturnMode, reasons: Reason[]) =>
  reasons
    .filter((reason) => reason[`allow_in_${mode}`] && reason.status === 'active')
    .sort((a, b) => a.position - b.position);

export function buildReturnRequest(
  { orderId, lineItemId, productId, quantity }: ReturnedLine,
  { reason, subReason, variantId }: ReturnChoice,
  photoUrl?: string,
): ReturnRequest {
  // Without a sub-reason, the reason's name is sent in both fields and `sub_reason_id` is left
  // out.
  const item = {
    reason: reason.name,
    sub_reason: (subReason ?? reason).name,
    ...(subReason && { sub_reason_id: subReason.sub_reason_id }),
    reason_id: reason.reason_id ?? null,
    ...(photoUrl && { user_uploaded_images: [photoUrl] }),
    quantity,
  };
  const request = { order_id: orderId, items: { [lineItemId]: item } };
  // The presence of a variant alone decides between a return and an exchange.
  if (variantId === undefined) return { ...request, type: 'RETURN' };
  const wanted = { product_id: productId, variant_id: variantId, quantity, sku: String(variantId) };
  return { ...request, exchange_item_details: [wanted], type: 'EXCHANGE' };
}
