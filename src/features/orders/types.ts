/** Which feedback form to show, and for which order. */
export type NpsParams = { form_type?: string; order_number?: string; source?: string };

export type OrderDetailsRoute = {
  orderId: string;
  orderNumber: number | string;
  lineItemId: number | string;
  productId: number | null;
  productSku: string;
  isQuickProduct: boolean;
};
