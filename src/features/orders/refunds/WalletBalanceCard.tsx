/*
 * Shows the wallet and gift card balances with their sum, and lets the wallet part be moved to a
 * bank account. A transfer asks `RefundsApi` for a payout link, opens it and then dispatches
 * `fetchRefundData` to load the balances again. Each way of failing ends in a toast through
 * `onShowToast`.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { logFailure, refusalMessage } from '#/net';
import { openAddress } from '#/platform/openAddress';
import { IconButton, Text, TextButton } from '#/ui';
import { walletBalanceCardStyle } from './refundStyles';
import { RefundsApi } from './refundsApi';
import { fetchRefundData } from './refundsSlice';

type Props = { walletBalance: number; giftCardBalance: number; onShowToast: (message: string) => void };

/**
 * Kept as the accessibility label during a transfer, when the visible title is emptied to make
 * room for the loader.
 */
const transferTitle = 'Transfer to Bank Account';
const transferFailed = 'Failed to create payout link. Please try again.';

export function WalletBalanceCard({ walletBalance, giftCardBalance, onShowToast }: Props) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = walletBalanceCardStyle(palette);
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);

  const [handleTransferToBank, isTransferring] = useSingleFlight(async () => {
    try {
      const { success, message, data } = await RefundsApi.createPayoutLink(jwtToken);
      // A refusal with a message is shown in the server's own words and is not logged. One without
      // a message goes on to the link check below.
      if (!success && message) return onShowToast(message);
      // `createPayoutLink` gives an empty string for a missing link, so this covers both. The
      // exception leads to the log and the failure toast.
      if (!data?.short_url) throw new Error('Failed to retrieve short_url from the response');
      // The shopper may have moved to another screen while the request ran; the link is then
      // dropped without a toast or a reload.
      if (!navigation.isFocused()) return;
      // The balances are loaded again only if the link could be opened.
      if (!(await openAddress(data.short_url))) return onShowToast(transferFailed);
      dispatch(fetchRefundData({ jwtToken }));
    } catch (error) {
      logFailure('Error during transfer:', error);
      onShowToast(refusalMessage(error) ?? transferFailed);
    }
  });
  // Only the wallet balance counts: with 0 in the wallet and 500 on the gift card the total reads
  // ₹500.00, yet the button stays disabled.
  const isDisabled = isTransferring || walletBalance <= 0;

  return (
    <View style={styles.card}>
      <Text variant="textBold28">{`₹${(walletBalance + giftCardBalance).toFixed(2)}`}</Text>
      <View style={styles.row}>
        <Text variant="textRegular14">{`Gift Card Balance : ₹${giftCardBalance.toFixed(2)}`}</Text>
        <IconButton
          accessibilityLabel="About the gift card balance"
          svgIconProps={{ name: svgIconsName.InfoSvg, width: s(16), height: s(16) }}
          onPress={() => onShowToast('Gift card balance cannot be transferred to a bank account.')}
        />
      </View>
      <Text variant="textRegular14">{`Wallet Balance : ₹${walletBalance.toFixed(2)}`}</Text>
      <TextButton
        variant="contained"
        title={isTransferring ? '' : transferTitle}
        accessibilityLabel={transferTitle}
        titleVariant="button2Caps"
        color={palette.primaryText}
        textColor={palette.primaryBackground}
        showLoader={isTransferring}
        disabled={isDisabled}
        onPress={() => handleTransferToBank()}
        style={[styles.button, isDisabled && styles.disabled]}
      />
      <Text variant="textLight11" style={styles.note}>
        Transfers to bank may take upto 3-5 working days.
      </Text>
    </View>
  );
}
