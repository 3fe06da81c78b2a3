export { QuantityModal, type QuantityModalProps } from './QuantityModal/QuantityModal';
export { Timer } from './Timer/Timer';
