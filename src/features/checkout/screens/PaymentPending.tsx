import { PaymentWaiting } from '../components/PaymentWaiting';

/** Stands between paying and the result, for a bag and for a gift card. Whoever started the attempt acts on its verdict. */
export const PaymentPending = () => <PaymentWaiting />;
