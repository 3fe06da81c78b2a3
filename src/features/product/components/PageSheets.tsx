import type { Dispatch, ReactNode, SetStateAction } from 'react';
import { View } from 'react-native';
import { recordLog } from '#/core/analytics';
import { useKeyboard } from '#/core/hooks/useKeyboard';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { imgUrls, isIos, navigationRoutes, stringConstants } from '#/core/vocabulary';
import { QueltoXInfo } from '#/features/club/components/QueltoXInfo';
import { DeliveryChecker } from '#/features/delivery/components/DeliveryChecker';
import { AnimatedBottomSheet, TextButton } from '#/ui';
import { NotifyMe } from '../notify/NotifyMe';
import { PDPStyles } from '../screens/PDPStyles';
import type { ProductDetailRecord, SizeVariant } from '../types';
import { closing, type PageSheet, type SizeSheet } from '../useProductSizeHook';
import { DeliveryLine } from './DeliveryLine';
import { SizeModal } from './SizeModal/SizeModal';

type PageSheetsProps = {
  productDetails: ProductDetailRecord;
  /** A shop-the-look product whose size is being selected. */
  modalProduct?: ProductDetailRecord;
  sizeSheet: SizeSheet;
  sheet: PageSheet;
  showNotifyMe: boolean;
  /** The size last added to the bag. */
  addedSize: SizeVariant | null;
  similarProducts: ReactNode;
  onPickSize: (variant: SizeVariant) => void;
  closeSizeSheet: () => void;
  setIsBottomSheetOpen: Dispatch<SetStateAction<PageSheet>>;
  /** Called when the added-to-bag sheet is dismissed. */
  onLeaveAdded: () => void;
};

/** Android resizes the window for the keyboard; iOS does not, so the sheet must rise above it. */
const heightOf = (type: PageSheet['type'], isKeyboardUp: boolean) => {
  if (type === 'NotifyMe') return vs(450);
  if (type === 'QueltoXInfo') return vs(325);
  if (type === 'DeliveryChecker') return vs(isKeyboardUp ? (isIos ? 580 : 400) : 480);
};

export function PageSheets({
  productDetails,
  modalProduct,
  sizeSheet,
  sheet,
  showNotifyMe,
  addedSize,
  similarProducts,
  onPickSize,
  closeSizeSheet,
  setIsBottomSheetOpen,
  onLeaveAdded,
}: PageSheetsProps) {
  const styles = PDPStyles(usePalette());
  const isKeyboardUp = useKeyboard() > 0;
  const risesAnimated = isIos && sheet.type !== 'DeliveryChecker';
  const product = modalProduct ?? productDetails;
  const close = () => {
    setIsBottomSheetOpen(closing(sheet.type));
    if (sheet.type === 'AddedToBag') onLeaveAdded();
  };
  return (
    <>
      <SizeModal
        showModal={sizeSheet.visible}
        isSizeChart={sizeSheet.type === 'sizeChart'}
        showNotifyMe={showNotifyMe}
        setIsOpenNotifyMe={(visible) => setIsBottomSheetOpen({ visible, type: 'NotifyMe' })}
        callback={onPickSize}
        closeModal={closeSizeSheet}
        productId={product.shopify_product_id}
        productName={product.title}
        productType={product.shopify_product_type}
        subtitle={modalProduct?.title}
        fit={product.fit}
        sleeves={product.sleeves}
      />
      <AnimatedBottomSheet
        isOpen={sheet.visible}
        backdropOnPress={close}
        height={heightOf(sheet.type, isKeyboardUp)}
        needKeyboardHeight={risesAnimated}
        needHeightTransition={risesAnimated}
        showTopIcon={sheet.type === 'QueltoXInfo'}
        topIconProps={{ uri: imgUrls.noCoinsX, width: s(80), height: s(80), style: { alignSelf: 'center' } }}
      >
        {sheet.type === 'QueltoXInfo' && <QueltoXInfo handleCloseXInfo={close} />}
        {sheet.type === 'NotifyMe' && (
          <NotifyMe
            productId={product.shopify_product_id}
            productName={product.title}
            productType={product.shopify_product_type}
            setIsOpenNotifyMe={close}
          />
        )}
        {sheet.type === 'DeliveryChecker' && (
          <DeliveryChecker showTitle containerStyle={styles.checker} modalCallback={close} />
        )}
        {sheet.type === 'AddedToBag' && (
          <AddedToBagHeader
            addedSize={addedSize}
            onPressViewBag={() => {
              recordLog('PDP', 'clicked view all from added to bag modal');
              navigate(navigationRoutes.CartScreen);
              close();
            }}
          />
        )}
        {sheet.type === 'AddedToBag' && similarProducts}
      </AnimatedBottomSheet>
    </>
  );
}

function AddedToBagHeader({
  addedSize,
  onPressViewBag,
}: {
  addedSize: SizeVariant | null;
  onPressViewBag: () => void;
}) {
  const palette = usePalette();
  const styles = PDPStyles(palette);
  return (
    <View style={styles.added}>
      <DeliveryLine selectedSize={addedSize} inAddedToBag />
      <TextButton
        title={stringConstants.viewBag}
        variant="contained"
        uppercase
        titleVariant="h3"
        showShimmer
        shimmerWidth={s(120)}
        shimmerHeight={vs(35)}
        textColor={palette.buttonTitle}
        onPress={onPressViewBag}
      />
    </View>
  );
}
