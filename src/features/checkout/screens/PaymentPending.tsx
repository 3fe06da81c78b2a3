import { PaymentWaiting } from '../components/PaymentWaiting';

/** The waiting page of a bag or gift-card payment. The caller that started the attempt handles its result. */
export const PaymentPending = () => <PaymentWaiting />;
