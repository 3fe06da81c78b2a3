import { startTestPayment } from './testPayment';

/** Stands in for the EMI provider's kit with a test payment. Whoever has the retailer's account puts its calls here. */
export const emiKit = {
  /** Takes and gives JSON. A `statusCode` other than 200 means that no money was taken. */
  openSnapmintMerchant(request: string, callback: (result: string) => void) {
    const { finalData }: { finalData: { order_id: string; order_value: number } } = JSON.parse(request);
    startTestPayment({
      orderId: finalData.order_id,
      amount: Math.round(finalData.order_value * 100),
      label: 'Snapmint Pay in 4',
      instrument: { method: 'emi' },
    }).then((error) => callback(JSON.stringify({ statusCode: error ? 400 : 200 })));
  },
};
