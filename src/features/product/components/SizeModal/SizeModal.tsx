import { useEffect, useMemo } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { fetchSizeInfo, postEmptySizeChart } from '#/features/product/pdpSlice';
import { getChartRows, getModalHeight } from '#/features/product/sizeChart';
import type { ProductId, SizeVariant } from '#/features/product/types';
import { AnimatedBottomSheet, LoadFailed, Text } from '#/ui';
import { SizeChart } from './SizeChart';
import { SizeList } from './SizeList';
import { SizeModalStyles } from './SizeModalStyles';

export type SizeModalProps = {
  showModal?: boolean;
  /** Show the size chart instead of the sizes. */
  isSizeChart?: boolean;
  /** Offers to tell the shopper when a size is back. */
  showNotifyMe?: boolean;
  setIsOpenNotifyMe?: (isOpen: boolean) => void;
  /** Called with the selected size; the sheet then closes. */
  callback?: (variant: SizeVariant) => void;
  closeModal: () => void;
  productId: ProductId;
  productName?: string;
  /** Names the product where it is not the one on the screen behind the sheet. */
  subtitle?: string;
  /** For an order that cannot go by quick delivery: hides its marks and ignores its stock. */
  isStandardDelivery?: boolean;
  productType?: string;
  fit?: string | null;
  sleeves?: string | null;
};

const heightWithoutChart = 460;
/** Size count assumed while the product is loading. */
const usualSizes = 6;

/** Sheet with the size picker or the size chart. */
export function SizeModal({
  showModal = false,
  isSizeChart = false,
  showNotifyMe = false,
  setIsOpenNotifyMe,
  callback,
  closeModal,
  productId,
  productName,
  subtitle,
  isStandardDelivery,
  productType,
  fit,
  sleeves,
}: SizeModalProps) {
  const styles = SizeModalStyles(usePalette());
  const dispatch = useAppDispatch();
  const sizeInfo = useAppSelector((state) => state.pdp.sizeInfoData[productId]);
  const charts = useAppSelector((state) => state.pdp.sizeChartData);
  const reported = useAppSelector((state) => state.pdp.emptySizeChartDataCalled);
  const rows = useMemo(
    () => getChartRows(charts, { productType, fit, sleeves }),
    [charts, productType, fit, sleeves],
  );
  const sizeCount = sizeInfo?.variants?.length ?? 0;

  const isEmptyChartOpen = showModal && isSizeChart && rows?.length === 0;
  const reportEmptyChart = useLatest(() => {
    if (reported[productId]) return;
    const product = { product_name: productName, product_type: productType, fit, sleeves };
    addFirebaseEvent(eventName.PDP_EMPTY_SIZE_CHART, {
      ...product,
      product_id: String(productId),
      product_type: String(productType),
    });
    dispatch(postEmptySizeChart({ ...product, product_id: productId }));
  });
  useEffect(() => {
    if (isEmptyChartOpen) reportEmptyChart.current();
  }, [isEmptyChartOpen, reportEmptyChart]);

  const heights = getModalHeight(sizeCount || usualSizes, productType ? (rows?.length ?? Number.NaN) : 0);
  const height = isSizeChart ? heights.chart + vs(10) : heights.modal - vs(subtitle ? 0 : 20);
  return (
    <AnimatedBottomSheet
      isOpen={showModal}
      backdropOnPress={closeModal}
      height={height || heightWithoutChart}
      needKeyboardHeight={false}
    >
      {!sizeInfo && <NoSizes productId={productId} />}
      {sizeInfo && !sizeCount && (
        <View style={styles.message}>
          <Text variant="textRegular14">This style has no sizes on sale right now.</Text>
        </View>
      )}
      {!!sizeCount && isSizeChart && <SizeChart productType={productType} rows={rows} />}
      {!!sizeCount && !isSizeChart && (
        <SizeList
          variants={sizeInfo?.variants ?? []}
          subtitle={subtitle}
          isStandardDelivery={isStandardDelivery}
          showNotifyMe={showNotifyMe}
          setIsOpenNotifyMe={setIsOpenNotifyMe}
          onPick={(variant) => {
            callback?.(variant);
            closeModal();
          }}
        />
      )}
    </AnimatedBottomSheet>
  );
}

/** Loading or error state of the sizes. */
function NoSizes({ productId }: { productId: ProductId }) {
  const palette = usePalette();
  const styles = SizeModalStyles(palette);
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector((state) => state.pdp.sizeInfoStatus[productId] === 'error');
  return (
    <View style={styles.message}>
      {hasFailed ? (
        <LoadFailed
          message="The sizes could not be loaded."
          onRetry={() => dispatch(fetchSizeInfo(productId))}
        />
      ) : (
        <ActivityIndicator color={palette.primaryText} accessibilityLabel="Loading the sizes" />
      )}
    </View>
  );
}
