/*
 * Builds the address of the account web page that an `item` stands for, marked as opened from a
 * web view.
 */
import type { RouteParams } from '#/core/navigation';
import { webOrigin } from '#/net/settings';

type Params = Partial<RouteParams['PostOrderWebView']>;

const paths = new Map<string | undefined, string>([
  ['refunds', 'account/refunds'],
  ['store-orders', 'account/store-orders'],
  ['chatbot', 'contact-us'],
]);

/**
 * An order's own page needs both ids; without them, or for an unknown item, the path is the order
 * list. Encoding keeps an id with a slash within one path segment.
 */
const pathOf = ({ item, orderId, lineItemId }: Params) =>
  item === 'order-details' && orderId && lineItemId
    ? `account/orders/${encodeURIComponent(orderId)}/${encodeURIComponent(lineItemId)}`
    : (paths.get(item) ?? 'account/orders');

export const accountPageUrl = (params: Params) =>
  `${webOrigin}/${pathOf(params)}?fromWebView=true${params.fromProfile ? '&fromProfile=true' : ''}`;
