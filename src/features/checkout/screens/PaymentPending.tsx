import { PaymentWaiting } from '../components/PaymentWaiting';

/** Stands between paying and the thank-you page. Whoever started the attempt acts on its verdict. */
export const PaymentPending = () => <PaymentWaiting />;
