import { usePalette } from '#/core/store';
import { MainButton } from '#/ui';
import { CartFooterStyles } from './CartFooterStyles';

type Props = {
  title: string;
  isWorking: boolean;
  onPress: () => void;
};

/** The button that leads from one step of checkout to the next. */
export const CheckoutButton = (props: Props) => (
  <MainButton {...props} titleVariant="button1" style={CartFooterStyles(usePalette()).button} />
);
