/*
 * Offers payment by card: a row for each saved card, and a form for a new one. Pressing a saved
 * card pays at once through `onPay`, while the form collects its fields first and pays from its
 * own button. What is typed lives with the parent, which passes `form` in and gets each edit back
 * as a partial change that it must merge. Both routes send the customer id from the store along
 * with the choice.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, type SvgIconProps } from '#/ui';
import { byNewCard, bySavedCard } from '../gatewayChoices';
import { cardNumberLength, formatCardNumber, formatValidity } from '../paymentMethods';
import { Divider, type MethodProps, MethodRow, PayButton, PaymentField, SaveBox } from './PaymentControls';
import { PaymentPageStyles } from './PaymentPageStyles';

/**
 * The starting value of the form, and the source of its type for `MethodProps`. `isOpen` counts
 * only when there are saved cards; with none the form shows regardless. Saving the card starts
 * ticked.
 */
export const blankCardForm = {
  isOpen: false,
  cardNumber: '',
  nameOnCard: '',
  validity: '',
  cvv: '',
  save: true,
};

/**
 * The keys must match the network's spelling exactly, capitals included. An unlisted or absent
 * network gets the default card icon in `iconOf`.
 */
const networkIcons: Record<string, SvgIconProps['name'] | undefined> = {
  Visa: svgIconsName.VisaSvg,
  MasterCard: svgIconsName.MasterCardSvg,
  RuPay: svgIconsName.RupaySvg,
};

export function CardMethod({ amount, onPay, form, onChange }: MethodProps<typeof blankCardForm>) {
  const palette = usePalette();
  const styles = PaymentPageStyles(palette);
  // These decide the layout: with no saved card, the "add new card" row is left out, as there is
  // nothing to collapse the form under.
  const tokens = useAppSelector((state) => state.newOrder.card_tokens);
  const customerId = useAppSelector((state) => state.newOrder.razorpay_customer_id);

  // Called without a network for the "add new card" row, which then shows the default icon.
  const iconOf = (network = '') => (
    <SvgIcon
      name={networkIcons[network] ?? svgIconsName.DefaultCardSvg}
      width={s(36)}
      height={s(24)}
      primaryColor={palette.primaryText}
    />
  );
  /** Regroups what is typed at the end, and the rest on leaving the field: a browser moves the caret to the end. */
  const grouped = (name: 'cardNumber' | 'validity', format: (text: string) => string) => ({
    value: form[name],
    onChangeText(text: string) {
      // With 4111 held, 41112 extends it and 411 shortens it, so both are formatted at once. 49111
      // is an edit in the middle: neither text starts with the other, so it is kept as typed until
      // blur and the caret stays put. A paste into an empty field counts as typing at the end.
      const isAtEnd = text.startsWith(form[name]) || form[name].startsWith(text);
      onChange({ [name]: isAtEnd ? format(text) : text });
    },
    // Catches up on the formatting that `onChangeText` skipped for edits in the middle.
    onBlur() {
      const text = format(form[name]);
      // Android can report the last key and the blur before it renders: no change then, or the key would be lost.
      if (text !== form[name]) onChange({ [name]: text });
    },
  });
  return (
    <>
      {tokens.map(({ id, card }) => (
        <View key={id}>
          <MethodRow
            icon={iconOf(card.network)}
            title={`**** ${card.last4}`}
            label={`Card ending in ${card.last4}`}
            onPress={() => onPay(bySavedCard(id, customerId))}
          />
          <Divider />
        </View>
      ))}
      {tokens.length > 0 && (
        <MethodRow
          icon={iconOf()}
          title={stringConstants.addNewCard}
          isExpanded={form.isOpen}
          onPress={() => onChange({ isOpen: !form.isOpen })}
        />
      )}
      {(form.isOpen || !tokens.length) && (
        <View style={styles.form}>
          <PaymentField
            placeholder={stringConstants.cardNumber}
            keyboardType="number-pad"
            autoComplete="cc-number"
            // A number is mostly pasted into the empty field, and the blanks around it must not count.
            maxLength={form.cardNumber ? cardNumberLength : undefined}
            {...grouped('cardNumber', formatCardNumber)}
          />
          <PaymentField
            placeholder={stringConstants.nameOnCard}
            autoCapitalize="words"
            value={form.nameOnCard}
            onChangeText={(nameOnCard) => onChange({ nameOnCard })}
          />
          <View style={styles.fieldPair}>
            <PaymentField
              placeholder={stringConstants.validity}
              keyboardType="number-pad"
              maxLength={5}
              {...grouped('validity', formatValidity)}
              style={styles.grow}
            />
            <PaymentField
              placeholder={stringConstants.cvv}
              keyboardType="number-pad"
              autoComplete="cc-csc"
              secureTextEntry
              maxLength={4}
              value={form.cvv}
              onChangeText={(cvv) => onChange({ cvv })}
              style={styles.grow}
            />
          </View>
          <SaveBox
            label={stringConstants.secureCardVPA}
            isTicked={form.save}
            onChange={(save) => onChange({ save })}
          />
          <PayButton amount={amount} onPress={() => onPay(byNewCard(form, customerId))} />
        </View>
      )}
    </>
  );
}
