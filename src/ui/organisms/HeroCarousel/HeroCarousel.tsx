import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes, screenWidth } from '#/core/vocabulary';
import { navigateToPLP2 } from '#/features/listing/openListing';
import type { ProductId } from '#/features/product/types';
import { useInFrontDeferred } from '#/ui/hooks/useInFront';
import { Pager, type PagerHandle } from '#/ui/molecules/Pager/Pager';
import { ProductSpotlight, type SpotlightEntry } from '#/ui/molecules/ProductSpotlight/ProductSpotlight';
import { SocialBanner, type SocialBannerProps } from '#/ui/molecules/SocialBanner/SocialBanner';
import { HeroCarouselStyles } from './HeroCarouselStyles';
import { LookEntry } from './LookEntry';
import { Position, type PositionHandle } from './Position';
import { logPromotion } from './promotions';
import { ReviewArrows } from './ReviewArrows';
import { Slide } from './Slide';
import { type HeroSlide, keyOf, recordOf } from './slides';
import { useViewReports } from './useViewReports';

export type HeroCarouselProps = {
  carouselData: readonly HeroSlide[];
  height?: number;
  /** Advances automatically while visible and not being touched. */
  autoPlay?: boolean;
  isInViewport?: boolean;
  initialIndex?: number;
  verticalScroll?: boolean;
  /** Vertical only: reports the overscroll past the last slide. */
  onScrollBeyondLastImage?: (isBeyond: boolean, overshoot: number) => void;
  /** Darkens the slides to keep their text readable. */
  needOverlay?: boolean;
  /** Hides the position indicator and the social banner. */
  hideProgressBar?: boolean;
  /** Shows a play icon for videos in the position indicator. */
  allowVideoControls?: boolean;
  /** Props of the text strip at the bottom. */
  socialBannerProps?: SocialBannerProps;

  /** Home and sale: the carousel's name in analytics events. */
  widget?: string;
  isHomeCarousal?: boolean;
  isSalePage?: boolean;
  /** A tap opens the slide's listing. */
  showViewAllButton?: boolean;
  /** Rendered over the slides; home puts its delivery promise and search bar here. */
  topBand?: ReactNode;
  timerPosition?: string;

  /** Product page: enables video sound and image zoom. */
  fromPDP?: boolean;
  productId?: ProductId;
  productSpotlightData?: readonly SpotlightEntry[];
  /** Index of the slide that shows the spotlight. */
  productSpotlightIndex?: number;
  onOpenShopTheLook?: () => void;

  /** Review photos: enables the arrows, `renderOverlay` and in-place zoom. */
  fromReviews?: boolean;
  /** Called near the last photo, to load more. */
  fetchImages?: () => void;
  renderOverlay?: (index: number) => ReactNode;
};

/** Full-width carousel of images and videos. */
export function HeroCarousel({
  carouselData,
  // Browsers round an image's height but not a video's, which would then count as a new largest paint.
  height = Math.round(vs(600)),
  autoPlay = false,
  isInViewport = false,
  initialIndex = 0,
  verticalScroll = false,
  onScrollBeyondLastImage,
  needOverlay = false,
  hideProgressBar = false,
  allowVideoControls = false,
  socialBannerProps,
  widget = '',
  isHomeCarousal = false,
  isSalePage = false,
  showViewAllButton = false,
  topBand,
  timerPosition,
  fromPDP = false,
  productId,
  productSpotlightData = [],
  productSpotlightIndex,
  onOpenShopTheLook,
  fromReviews = false,
  fetchImages,
  renderOverlay,
}: HeroCarouselProps) {
  const styles = HeroCarouselStyles(usePalette());
  const dispatch = useAppDispatch();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const isScreenFocused = useInFrontDeferred();
  const pager = useRef<PagerHandle>(null);
  const [shown, setShown] = useState(initialIndex);
  const [isZoomed, setZoomed] = useState(false);
  const position = useRef<PositionHandle>(null);
  const last = carouselData.length - 1;
  const index = Math.max(0, Math.min(shown, last));
  const isPromotion = !fromPDP && !fromReviews;

  const reportView = (slide: HeroSlide) => {
    if (!isPromotion) return;
    const prefix = isHomeCarousal ? `${isPlusStore ? 'Plus_' : ''}Home` : 'Sale';
    logPromotion('view_promotion', { prefix, widget }, recordOf(slide));
  };
  const updateVisible = useViewReports(carouselData, {
    start: initialIndex,
    onEveryChange: isSalePage,
    report: reportView,
  });
  const onScroll = (offset: number) => {
    updateVisible(offset / (verticalScroll ? height : screenWidth));
    const overshoot = offset - last * height;
    if (verticalScroll && index === last) onScrollBeyondLastImage?.(overshoot > 0, overshoot);
  };

  const press = useLatest((slide: HeroSlide) => {
    const record = recordOf(slide);
    const { is_sale_banner, type, value = '', cta, filters } = record;
    if (is_sale_banner) {
      navigate(navigationRoutes.SaleHome);
      addFirebaseEvent(eventName.home_navigate_sale_page);
    } else if (showViewAllButton && type) {
      navigateToPLP2({ key: type, title: cta, value, filters, fromSale: isSalePage, dispatch });
    }
    logPromotion('select_promotion', { prefix: isHomeCarousal ? 'Home' : 'Sale', widget }, record);
  });
  const onPress = useCallback((slide: HeroSlide) => press.current(slide), [press]);

  const isNearEnd = index >= last - 1;
  const fetchImagesRef = useLatest(fetchImages);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when more photos arrive
  useEffect(() => {
    if (fromReviews && isNearEnd) fetchImagesRef.current?.();
  }, [fromReviews, isNearEnd, last, fetchImagesRef]);

  const labelOf = (slide: HeroSlide, each: number) => {
    const { cta, title, name } = recordOf(slide);
    return cta || title || name || `Picture ${each + 1} of ${last + 1}`;
  };

  const slides = (
    <Pager
      ref={pager}
      pages={carouselData}
      keyOf={keyOf}
      width={screenWidth}
      height={height}
      vertical={verticalScroll}
      isLocked={isZoomed}
      index={index}
      onIndexChange={setShown}
      onHold={(isHeld) => position.current?.hold(isHeld)}
      onScroll={onScroll}
      renderPage={(slide, each) => (
        <Slide
          slide={slide}
          height={height}
          isCurrent={isInViewport && each === index}
          isScreenFocused={isScreenFocused}
          needOverlay={needOverlay}
          needTopOverlay={needOverlay && !isSalePage}
          isHomeCarousal={isHomeCarousal}
          timerPosition={timerPosition}
          fromPDP={fromPDP}
          accessibilityLabel={labelOf(slide, each)}
          onPress={isPromotion ? onPress : undefined}
          onZoomChange={fromReviews ? setZoomed : undefined}
        />
      )}
    />
  );
  const hasSpotlight = fromPDP && index === productSpotlightIndex && productSpotlightData.length > 0;
  return (
    <View style={{ height, width: screenWidth }}>
      {fromReviews ? (
        // In a modal, a pinch on a photo wins over the pager only if the gesture root lies around both.
        <GestureHandlerRootView style={{ height, width: screenWidth }}>{slides}</GestureHandlerRootView>
      ) : (
        slides
      )}
      {hasSpotlight && <ProductSpotlight productSpotlightData={productSpotlightData} />}
      {fromReviews && !isZoomed && renderOverlay?.(index)}
      {topBand}
      <View pointerEvents="box-none" style={[styles.foot, verticalScroll && styles.layer]}>
        <Position
          ref={position}
          slides={carouselData}
          index={index}
          autoPlay={autoPlay}
          isPaused={!isScreenFocused || !isInViewport}
          onAdvance={() => pager.current?.goTo((index + 1) % (last + 1))}
          markVideos={allowVideoControls}
          isHidden={hideProgressBar}
          carouselHeight={verticalScroll ? height : undefined}
        />
        {!hideProgressBar && socialBannerProps && (
          <SocialBanner centerAlign productId={productId} {...socialBannerProps} />
        )}
      </View>
      {fromPDP && productId && <LookEntry productId={productId} onOpen={onOpenShopTheLook} />}
      {fromReviews && !isZoomed && (
        <ReviewArrows index={index} last={last} onTurn={(to) => pager.current?.goTo(to)} />
      )}
    </View>
  );
}
