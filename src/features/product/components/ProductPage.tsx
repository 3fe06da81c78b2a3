import { memo, useCallback, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useThrottle } from '#/core/hooks/useThrottle';
import { navigate } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { lightHaptic } from '#/core/utils/haptics';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import type { ProductSummary } from '#/features/listing/types';
import { Toast } from '#/ui';
import { ShopTheLookModal } from '../look/ShopTheLookModal';
import { SimilarProducts } from '../look/SimilarProducts';
import { fetchSizeChart, fetchSizeInfo } from '../pdpSlice';
import { PDPStyles } from '../screens/PDPStyles';
import { oneSizeOf } from '../sizes';
import { InStoreAvailability } from '../stores/InStoreAvailability';
import type { ProductDetailRecord, ProductId, SizeVariant } from '../types';
import { useAddToBag } from '../useAddToBag';
import { useAwaitsOffer } from '../useAwaitsOffer';
import { useIsLaunchingSoon } from '../useIsLaunchingSoon';
import { usePdpHeader } from '../usePdpHeader';
import { usePiece } from '../usePiece';
import { useProductRequests } from '../useProductRequests';
import { type PageSheet, type SizeSheet, useProductSizeHook } from '../useProductSizeHook';
import { AddedToBagAnimation } from './AddedToBagAnimation';
import { FooterButton } from './FooterButton';
import { PageSheets } from './PageSheets';
import { ProductRows } from './ProductRows';

type ProductPageProps = {
  productDetails: ProductDetailRecord;
  /** Only the listing's summary of the product is known so far. */
  isPartial: boolean;
  /** Set when the full record failed to load. */
  onRetry?: () => void;
  onPressColorVariants: (productId: ProductId) => void;
};

/** State that resets when the product changes. */
type ProductView = {
  productId: ProductId;
  selectedVariant?: SizeVariant['variant_id'];
  /** The shopper has scrolled to the details. */
  drawerOpened: boolean;
};
const newView = (productId: ProductId): ProductView => ({ productId, drawerOpened: false });

/** A second press within this time is ignored as an accidental double tap. */
const doubleTapTime = 500;

export const ProductPage = memo(function ProductPage({
  productDetails,
  isPartial,
  onRetry,
  onPressColorVariants,
}: ProductPageProps) {
  const currProductId = productDetails.shopify_product_id;
  const styles = PDPStyles(usePalette());
  const store = useAppStore();
  const awaitsOffer = useAwaitsOffer(currProductId);
  const isWished = useAppSelector((state) => !!state.wishList.wishListedData[currProductId]);
  const isWTWProduct = useIsLaunchingSoon(currProductId);
  const isWishing = useAppSelector((state) => !!state.wishList.isAddLoading[currProductId]);

  const [view, setView] = useState(() => newView(currProductId));
  if (view.productId !== currProductId) setView(newView(currProductId));
  const { selectedVariant, drawerOpened } = view;
  const sizeInfo = useAppSelector((state) => state.pdp.sizeInfoData[currProductId]);
  // Looked up on each render: a size's stock and delivery time depend on the location.
  const selectedSize = sizeInfo?.variants?.find(({ variant_id }) => variant_id === selectedVariant) ?? null;
  const setSelectedSize = (size: SizeVariant | null) =>
    setView((last) => ({ ...last, selectedVariant: size?.variant_id }));

  const [sizeSheet, setShowSizeModal] = useState<SizeSheet>({ visible: false, type: '' });
  const [sheet, setIsBottomSheetOpen] = useState<PageSheet>({ visible: false, type: '' });
  /** Above the footer button. The key gives each message its full time, also right after another. */
  const [toast, setToast] = useState<{ message: string; key: number }>();
  const showToast = (message: string) => setToast((last) => ({ message, key: (last?.key ?? 0) + 1 }));
  const [isShopTheLookOpen, setShopTheLookOpen] = useState(false);
  const [isInStoreOpen, setInStoreOpen] = useState(false);
  const openSizeSheet = () => setShowSizeModal({ visible: true, type: 'sizeModal' });
  const closeSizeSheet = () => setShowSizeModal(({ type }) => ({ visible: false, type }));

  const bag = useAddToBag({ productDetails, selectedSize, setSelectedSize, setIsBottomSheetOpen });
  const piece = usePiece({
    currProductId,
    openSizeSheet,
    onOneSize: (variant, product) => {
      closeSizeSheet();
      bag.addToBag(variant, product.shopify_product_id, product);
    },
  });
  const sizes = useProductSizeHook({
    selectedSize,
    setSelectedSize,
    currProductId,
    modalProductId: piece.modalProduct?.shopify_product_id,
    setShowSizeModal: (next) => {
      const type = productDetails.shopify_product_type;
      const { sizeChartData, sizeChartStatus } = store.getState().pdp;
      if (next.type === 'sizeChart' && !sizeChartData[type] && sizeChartStatus[type] !== 'loading') {
        store.dispatch(fetchSizeChart(type));
      }
      setShowSizeModal(next);
    },
    setIsBottomSheetOpen,
    productDetails,
  });
  useProductRequests({ currProductId, productDetails, isPartial, isWTWProduct, drawerOpened });

  const scroll = useSharedValue(0);
  const { renderHeader, onPressWishListIcon } = usePdpHeader({
    scroll,
    isWTWProduct,
    productDetails,
    showToast,
  });

  const openDeliveryChecker = useCallback(
    () => setIsBottomSheetOpen({ visible: true, type: 'DeliveryChecker' }),
    [],
  );

  const pressLaunching = () => {
    if (isWished) return navigate(navigationRoutes.WishListScreen);
    lightHaptic();
    onPressWishListIcon();
  };
  const onPressFooterButton = useThrottle(() => {
    if (isWTWProduct) return pressLaunching();
    if (sizes.displayNotifyMeCta) return sizes.notifyMe();
    const size = selectedSize ?? oneSizeOf(sizeInfo);
    if (size) return bag.addToBag(size);
    if (store.getState().pdp.sizeInfoStatus[currProductId] === 'error') {
      store.dispatch(fetchSizeInfo(currProductId));
    }
    piece.release();
    openSizeSheet();
  }, doubleTapTime);
  const footerTitle = isWTWProduct
    ? isWished
      ? stringConstants.viewWishlist
      : stringConstants.addToWishlist
    : sizes.displayNotifyMeCta
      ? stringConstants.notifyMe
      : stringConstants.AddToBag;

  const openLook = useCallback(() => {
    addFirebaseEvent(eventName.pdp_tap_stl_icon);
    setShopTheLookOpen(true);
  }, []);
  const addFromRow = (product: ProductSummary) => {
    const only = oneSizeOf(store.getState().pdp.sizeInfoData[product.shopify_product_id]);
    if (only?.variant_id) bag.addPiece(only, product);
    else piece.request(product);
  };

  const similar = {
    productId: currProductId,
    isWTWProduct,
    onWishlist: () => showToast(stringConstants.toastWishlist),
  };
  return (
    <View style={styles.page}>
      <ProductRows
        productId={currProductId}
        productDetails={productDetails}
        isWTWProduct={isWTWProduct}
        scroll={scroll}
        onRetry={onRetry}
        sizes={!awaitsOffer && sizes.renderSizes(openDeliveryChecker)}
        similarProducts={
          <SimilarProducts key={currProductId} {...similar} source="PDP" isWanted={drawerOpened} />
        }
        onPressColorVariants={onPressColorVariants}
        onSeeDetails={() => setView((last) => (last.drawerOpened ? last : { ...last, drawerOpened: true }))}
        openDeliveryChecker={openDeliveryChecker}
        openLook={openLook}
        openStores={() => setInStoreOpen(true)}
        onAddPiece={addFromRow}
      />
      {renderHeader()}
      {bag.flying && <AddedToBagAnimation productDetails={bag.flying} callback={bag.onAnimationEnd} />}
      <View style={styles.footer}>
        <View style={styles.toast} pointerEvents="none">
          {toast && (
            <Toast key={toast.key} message={toast.message} isVisible onHide={() => setToast(undefined)} />
          )}
        </View>
        <FooterButton
          title={footerTitle}
          awaitsOffer={awaitsOffer}
          isBusy={sizes.isRequesting || (isWTWProduct && isWishing)}
          onPress={() => onPressFooterButton()}
        />
      </View>
      <ShopTheLookModal
        isOpen={isShopTheLookOpen}
        onClose={() => setShopTheLookOpen(false)}
        productId={currProductId}
        onRequestAddToCart={piece.request}
      />
      <InStoreAvailability
        isOpen={isInStoreOpen}
        onClose={() => setInStoreOpen(false)}
        productId={currProductId}
      />
      <PageSheets
        productDetails={productDetails}
        modalProduct={piece.modalProduct}
        sizeSheet={sizeSheet}
        sheet={sheet}
        showNotifyMe={sizes.unavailableSizeCount > 0}
        addedSize={bag.addedSize}
        similarProducts={<SimilarProducts {...similar} source="BagModal" isWanted />}
        onPickSize={(variant) => {
          const product = piece.modalProduct;
          if (!product) setSelectedSize(variant);
          bag.addToBag(variant, product?.shopify_product_id, product);
        }}
        closeSizeSheet={() => {
          closeSizeSheet();
          piece.release();
        }}
        setIsBottomSheetOpen={setIsBottomSheetOpen}
        onLeaveAdded={() => setSelectedSize(null)}
      />
    </View>
  );
});
