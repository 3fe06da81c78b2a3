import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useAfterDelay } from '#/core/hooks/useAfterDelay';
import { onScreenFocus } from '#/core/navigation';
import { useAppDispatch, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import type { ProductSummary } from '#/features/listing/types';
import { setOpenReviewsCollapse } from '#/features/reviews/reviewsSlice';
import { LoadFailed, SectionBoundary } from '#/ui';
import { watchPress } from '#/ui/hooks/TapShield';
import { Feed, type FeedHandle } from '#/ui/organisms/Feed/Feed';
import { ShopTheLookRow } from '../look/ShopTheLookRow';
import { PDPStyles } from '../screens/PDPStyles';
import { InStoreTeaser } from '../stores/InStoreTeaser';
import type { ProductDetailRecord, ProductId } from '../types';
import { productDataList, type Widget, wtwProductDataList } from '../widgets';
import { ClubStrip } from './ClubStrip';
import { PageRow } from './PageRow';
import { ProductColorVariants } from './ProductColorVariants';
import { ProductDetails } from './ProductDetails';
import { ProductMediaRow } from './ProductMediaRow';
import { ProductTitle } from './ProductTitle';

type ProductRowsProps = {
  productId: ProductId;
  productDetails: ProductDetailRecord;
  isWTWProduct: boolean;
  /** Scroll offset of the page. */
  scroll: SharedValue<number>;
  /** Set when the full record failed to load. */
  onRetry?: () => void;
  sizes: ReactNode;
  similarProducts: ReactNode;
  onPressColorVariants: (productId: ProductId) => void;
  /** Called when the shopper scrolls to the details. */
  onSeeDetails: () => void;
  openDeliveryChecker: () => void;
  openLook: () => void;
  openStores: () => void;
  onAddPiece: (product: ProductSummary) => void;
};

/** Seeing either row loads the lower sections; a product without a description has no details row. */
const lowerRows: Widget[] = ['details', 'youMayAlsoLike'];
/** These rows fill the screen. The others are rendered after the page has slid in. */
const firstRows = 2;
const slideTime = 400;
/** Lets the opening row expand before scrolling to it. */
const scrollDelay = 300;
const headerHeight = vs(48);

/** The scrollable content of the product page. */
export function ProductRows({
  productId,
  productDetails,
  isWTWProduct,
  scroll,
  onRetry,
  sizes,
  similarProducts,
  onPressColorVariants,
  onSeeDetails,
  openDeliveryChecker,
  openLook,
  openStores,
  onAddPiece,
}: ProductRowsProps) {
  const styles = PDPStyles(usePalette());
  const dispatch = useAppDispatch();
  const feed = useRef<FeedHandle>(null);
  const tops = useRef<Partial<Record<Widget, number>>>({});
  const widgets = isWTWProduct ? wtwProductDataList : productDataList;
  const hasSlidIn = useAfterDelay(slideTime);

  const scrollToRow = (widget: Widget) => {
    const top = tops.current[widget];
    if (top !== undefined) feed.current?.scrollToOffset({ offset: Math.max(0, top - headerHeight) });
  };
  /**
   * A press whose row is not laid out yet, or still empty. It is void once the shopper scrolls, presses something else
   * or leaves.
   */
  const earlyPress = useRef<{ widget: Widget; isLast: () => boolean }>(undefined);
  const forgetEarlyPress = () => {
    earlyPress.current = undefined;
  };
  onScreenFocus(() => forgetEarlyPress);

  /** Scrolls a row to the top, just below the header. */
  const handleOpenWidget = (widget: Widget) => {
    if (tops.current[widget] !== undefined) setTimeout(scrollToRow, scrollDelay, widget);
    else earlyPress.current = { widget, isLast: watchPress() };
  };
  const handleOpenReviews = () => {
    handleOpenWidget('details');
    dispatch(setOpenReviewsCollapse({ shopify_product_id: productId, open: true }));
  };

  const rows: Record<Widget, ReactNode> = {
    carousel: (
      <ProductMediaRow productDetails={productDetails} productId={productId} onOpenShopTheLook={openLook} />
    ),
    header: (
      <ProductTitle productDetails={productDetails} productId={productId} onPressRating={handleOpenReviews} />
    ),
    colors: onRetry ? (
      <LoadFailed message="The details of this style could not be loaded." onRetry={onRetry} />
    ) : (
      <ProductColorVariants productDetails={productDetails} callback={onPressColorVariants} />
    ),
    sizes,
    queltoX: <ClubStrip />,
    details: !!productDetails.description && (
      <ProductDetails
        productDetails={productDetails}
        productId={productId}
        productType={productDetails.shopify_product_type}
        deliveryCallback={openDeliveryChecker}
      />
    ),
    inStore: <InStoreTeaser key={productId} productId={productId} onOpen={openStores} />,
    shopTheLook: <ShopTheLookRow productId={productId} onAdd={onAddPiece} />,
    youMayAlsoLike: similarProducts,
  };

  const renderRow = (widget: Widget) => {
    const row = <SectionBoundary resetKey={productDetails}>{rows[widget]}</SectionBoundary>;
    // Measuring is costly, and only the lower rows are watched or scrolled to.
    if (!lowerRows.includes(widget)) return <View key={widget}>{row}</View>;
    return (
      <PageRow
        key={widget}
        onSeen={onSeeDetails}
        onPlace={(top) => {
          tops.current[widget] = top;
          if (top === undefined || earlyPress.current?.widget !== widget) return;
          if (earlyPress.current.isLast()) scrollToRow(widget);
          forgetEarlyPress();
        }}
      >
        {row}
      </PageRow>
    );
  };

  return (
    <Feed
      ref={feed}
      bounces={false}
      contentContainerStyle={styles.content}
      onScroll={({ nativeEvent }) => {
        scroll.value = nativeEvent.contentOffset.y;
      }}
      // Without its lower rows the page fits the screen, so no scroll event tells. The types lack `onWheel`.
      {...{ onTouchMove: forgetEarlyPress, onWheel: forgetEarlyPress }}
    >
      {(hasSlidIn ? widgets : widgets.slice(0, firstRows)).map(renderRow)}
    </Feed>
  );
}
