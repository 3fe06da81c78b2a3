import { useState } from 'react';
import { View } from 'react-native';
import { addClevertapEvent, eventName } from '#/core/analytics';
import { dispatchAndWait, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { ActionButton } from '#/features/account/components/ActionButton';
import { refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { LoadFailed, SvgIcon, Text, Touchable } from '#/ui';
import { fetchConfirmRedeemRequest } from '../queltoXHistorySlice';
import { OrderTile, QueltoXRedeemShimmer, TileRow } from './ProductTiles';
import { QueltoXRedeemStyles } from './QueltoXRedeemStyles';

type QueltoXRedeemProps = {
  order_number: string;
  /** Requests the order's record again. */
  onRetry: () => void;
  onClose: () => void;
};

/** Collects an order's coins early, in exchange for its return and exchange. */
export function QueltoXRedeem({ order_number, onRetry, onClose }: QueltoXRedeemProps) {
  const palette = usePalette();
  const styles = QueltoXRedeemStyles(palette);
  const { dispatch, getState } = useAppStore();
  const record = useAppSelector(({ queltoXHistory: club }) =>
    club.redeemOrderNumber === order_number ? club.redeemRequestedItems : null,
  );
  const hasFailed = useAppSelector((state) => state.queltoXHistory.hasRedeemRequestFailed);
  const isConfirming = useAppSelector((state) => state.queltoXHistory.confirmRedeemRequestLoading);
  const [isAgreed, setAgreed] = useState(false);
  const canConfirm = isAgreed && !!record;

  async function handleContinue() {
    if (!canConfirm) return;
    const params = { order_number, order_item_info: record.order_info };
    const jwtToken = getState().login.loginAccessToken;
    const outcome = await dispatchAndWait(dispatch, fetchConfirmRedeemRequest({ params, jwtToken }));
    if (outcome.status === 'failure') {
      showAlert(
        'Could not collect your coins',
        refusalMessage(outcome.error) ?? 'Please check your connection and try again.',
      );
    }
    if (outcome.status !== 'success') return;
    addClevertapEvent(eventName.coin_history_page_redeem_coins, { points_credited: record.total_coins });
    onClose();
  }

  function renderItems() {
    if (!record && hasFailed) return <LoadFailed message="We could not load this order." onRetry={onRetry} />;
    if (!record) return <QueltoXRedeemShimmer />;
    return (
      <TileRow>
        {Object.entries(record.order_info).map(([key, item]) => (
          <OrderTile key={key} productId={item.product_id} isReturned={item.is_rvp}>
            <SvgIcon name={svgIconsName.QueltoXSvg} width={s(14)} height={s(14)} />
            <Text variant="textRegular12">{`${item.coins ?? 0} coins`}</Text>
          </OrderTile>
        ))}
      </TileRow>
    );
  }

  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <SvgIcon name={svgIconsName.QueltoXSvg} width={s(24)} height={s(24)} />
        <Text variant="textBold16" accessibilityRole="header">
          {'Collect '}
          <Text variant="textBold16" style={styles.accent}>
            {record?.total_coins ? `${record.total_coins} QUELTOX ` : 'QUELTOX '}
          </Text>
          coins
        </Text>
      </View>
      <View style={styles.body}>{renderItems()}</View>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={stringConstants.returnExchangeX}
        aria-checked={isAgreed}
        onPress={() => setAgreed(!isAgreed)}
        style={styles.agreement}
      >
        <SvgIcon
          name={isAgreed ? svgIconsName.CheckedBoxSvg : svgIconsName.UnCheckedBoxSvg}
          width={s(22)}
          height={s(22)}
          primaryColor={palette.primaryText}
        />
        <Text variant="textLight14" style={styles.fill}>
          {stringConstants.returnExchangeX}
        </Text>
      </Touchable>
      <View style={styles.buttons}>
        <ActionButton title="Cancel" onPress={onClose} style={styles.fill} />
        <ActionButton
          title={isConfirming ? undefined : 'Confirm'}
          accessibilityLabel="Confirm"
          tone="white"
          disabled={!canConfirm || isConfirming}
          showDotLoader={isConfirming}
          showBlackDotLoader
          dotLoaderStyle={{ width: 60, height: 40 }}
          onPress={handleContinue}
          style={[styles.fill, !canConfirm && styles.unavailable]}
        />
      </View>
    </View>
  );
}
