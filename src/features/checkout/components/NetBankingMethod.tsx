/*
 * Lets the shopper pay through a bank, either from a grid of top banks or by searching for one by
 * name. `NetBankingMethod` only reports the search text and the request to search; the parent
 * holds the text, finds the banks and passes them to `BankSearchSheet`. Both components end in the
 * same `onPay` with a net banking choice.
 */
import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { AnimatedBottomSheet, SvgIcon, Text, Touchable } from '#/ui';
import { checkoutTexts } from '../checkoutTexts';
import { byNetBanking, type GatewayChoice } from '../gatewayChoices';
import { type Bank, topNetBankingDetails } from '../paymentMethods';
import { PaymentField } from './PaymentControls';
import { PaymentPageStyles } from './PaymentPageStyles';

/**
 * The search text is controlled by the parent, which must feed each change back through
 * `searchText` or the field will not keep what is typed.
 */
type Props = {
  onPay: (choice: GatewayChoice) => void;
  searchText: string;
  onChangeSearchText: (text: string) => void;
  /**
   * Gets no text, so the parent searches by the `searchText` it holds. The keyboard's search key
   * and the magnifier button both call it.
   */
  onSearch: () => void;
};

/**
 * A press on a bank tile pays at once, without a further confirming button.
 */
export function NetBankingMethod({ onPay, searchText, onChangeSearchText, onSearch }: Props) {
  const palette = usePalette();
  const styles = PaymentPageStyles(palette);
  return (
    <View style={styles.form}>
      <View style={styles.banks}>
        {topNetBankingDetails.map(({ bankCode, bankName, iconName }) => (
          <Touchable
            key={bankCode}
            accessibilityLabel={bankName}
            onPress={() => onPay(byNetBanking(bankCode, iconName))}
            style={styles.bank}
          >
            <View style={styles.bankLogo}>
              <SvgIcon name={iconName} width={s(30)} height={s(30)} />
            </View>
            <Text variant="textLight10" uppercase>
              {bankName}
            </Text>
          </Touchable>
        ))}
      </View>
      <Text variant="h5" style={styles.centred}>
        {stringConstants.or}
      </Text>
      <View>
        <PaymentField
          placeholder={stringConstants.writeBankName}
          returnKeyType="search"
          value={searchText}
          onChangeText={onChangeSearchText}
          onSubmitEditing={onSearch}
          style={styles.searchField}
        />
        <Touchable accessibilityLabel="Search banks" onPress={onSearch} style={styles.searchButton}>
          <SvgIcon name={svgIconsName.SearchSvg} primaryColor={palette.primaryText} />
        </Touchable>
      </View>
    </View>
  );
}

type SheetProps = {
  /** Undefined while the sheet is closed. */
  banks?: Bank[];
  onPay: (choice: GatewayChoice) => void;
  /**
   * Called both for a press on the backdrop and for a chosen bank. It must set `banks` back to
   * undefined, since nothing else closes the sheet.
   */
  onClose: () => void;
};

/**
 * Three states hang on `banks`: undefined keeps the sheet closed, an empty list opens it with the
 * "no bank" text, and a filled list shows one row per bank. A search without results must
 * therefore pass an empty list and not undefined.
 */
export function BankSearchSheet({ banks, onPay, onClose }: SheetProps) {
  const styles = PaymentPageStyles(usePalette());
  return (
    <AnimatedBottomSheet isOpen={!!banks} backdropOnPress={onClose} needKeyboardHeight={false}>
      <ScrollView contentContainerStyle={styles.bankList}>
        {banks?.map(({ bankCode, bankName }) => (
          <Touchable
            key={bankCode}
            onPress={() => {
              // The sheet is told to close before the payment starts, so that it is not left open
              // over whatever comes next.
              onClose();
              onPay(byNetBanking(bankCode, bankName));
            }}
            style={styles.bankRow}
          >
            <Text variant="textLight14">{bankName}</Text>
          </Touchable>
        ))}
        {banks?.length === 0 && (
          <Text variant="textLight14" style={styles.noBank}>
            {checkoutTexts.noBank}
          </Text>
        )}
      </ScrollView>
    </AnimatedBottomSheet>
  );
}
