import { showAlert } from '#/platform/showAlert';
import { simplApproval } from '#/platform/simplApproval';

/** The pay-later provider's approval token for the order; undefined if there is none. */
export async function checkSimplApproval(phone: string, email: string): Promise<string | undefined> {
  if (!simplApproval) return;
  try {
    const reply = await simplApproval.checkSimplApproval(phone, email);
    if (!reply) throw new Error('No response from native module');
    if (reply.startsWith('Failed')) throw new Error(reply);
    return reply;
  } catch (error) {
    showAlert(error instanceof Error ? error.message : String(error));
  }
}

const paymentApps: Record<string, string | undefined> = {
  'com.phonepe.app': 'phonepe',
  'com.google.android.apps.nbu.paisa.user': 'google_pay',
  'net.one97.paytm': 'paytm',
  'in.amazon.mShop.android.shopping': 'amazon_pay',
};

/** The UPI app's suffix for the payment event name. */
export const getAndroidGA = (packageName: string) => paymentApps[packageName] ?? 'upi';
