import { parseJSON } from '#/core/utils/text';
import { apiBaseUrl, emiApiHost, emiMerchant } from '#/net/settings';
import { isRecord } from '#/net/shape';
import { emiKit } from '#/platform/emiKit';
import type { Initiation } from './initiation';

const callbackUrl = `${apiBaseUrl}/snapmint/callback`;

/** Opens the EMI kit. Resolves when it reports the payment as made, and rejects otherwise. */
export async function openSnapmint({ order_id, amount, address }: Initiation, email: string) {
  const request = JSON.stringify({
    finalData: {
      ...emiMerchant,
      merchant_confirmation_url: callbackUrl,
      merchant_failure_url: callbackUrl,
      mobile: address.phone,
      order_id,
      order_value: amount,
      full_name: address.name,
      email,
      billing_address_line1: address.address1,
      billing_zip: address.zip,
      shipping_address_line1: address.address1,
      shipping_zip: address.zip,
    },
    base_url: `${emiApiHost}/v1/public/s2s_online_checkout`,
    suc_url: callbackUrl,
    fail_url: callbackUrl,
  });
  const result: unknown = parseJSON(
    await new Promise<string>((resolve) => emiKit.openSnapmintMerchant(request, resolve)),
  );
  if (!isRecord(result) || result.statusCode !== 200) throw new Error('The EMI provider refused');
}
