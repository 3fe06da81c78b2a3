import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes, screenWidth } from '#/core/vocabulary';
import { navigateToPLP2 } from '#/features/listing/openListing';
import type { ProductId } from '#/features/product/types';
import { useInFront } from '#/ui/hooks/useInFront';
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
  /** Moves on by itself, while it is in view and nobody holds it. */
  autoPlay?: boolean;
  isInViewport?: boolean;
  initialIndex?: number;
  verticalScroll?: boolean;
  /** Vertical: how far the last slide was pulled past its end. */
  onScrollBeyondLastImage?: (isBeyond: boolean, overshoot: number) => void;
  /** Darkens the slides for what is written on them. */
  needOverlay?: boolean;
  /** Neither position marks nor the strip of texts. */
  hideProgressBar?: boolean;
  /** Films have a mark of their own among the position marks. */
  allowVideoControls?: boolean;
  /** The strip of short texts at the foot. */
  socialBannerProps?: SocialBannerProps;

  /** Home and sale: the carousel's name in reports. */
  widget?: string;
  isHomeCarousal?: boolean;
  isSalePage?: boolean;
  /** A tap opens what the slide leads to. */
  showViewAllButton?: boolean;
  /** Rendered over the slides; home puts its delivery promise and search bar here. */
  topBand?: ReactNode;
  timerPosition?: string;

  /** Product page: sound for its films, a closer look at its pictures. */
  fromPDP?: boolean;
  productId?: ProductId;
  productSpotlightData?: readonly SpotlightEntry[];
  /** The slide that the spotlight lies on. */
  productSpotlightIndex?: number;
  onOpenShopTheLook?: () => void;

  /** Photos of reviews: arrows, an overlay of the owner's for each, and a closer look in the same place. */
  fromReviews?: boolean;
  /** The last photos are near: get more. */
  fetchImages?: () => void;
  renderOverlay?: (index: number) => ReactNode;
};

/** Pictures and films from edge to edge, one at a time. */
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
  const isScreenFocused = useInFront();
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
  const look = useViewReports(carouselData, {
    start: initialIndex,
    onEveryChange: isSalePage,
    report: reportView,
  });
  const onScroll = (offset: number) => {
    look(offset / (verticalScroll ? height : screenWidth));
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
  const more = useLatest(fetchImages);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each end
  useEffect(() => {
    if (fromReviews && isNearEnd) more.current?.();
  }, [fromReviews, isNearEnd, last, more]);

  const labelOf = (slide: HeroSlide, each: number) => {
    const { cta, title, name } = recordOf(slide);
    return cta || title || name || `Picture ${each + 1} of ${last + 1}`;
  };

  const hasSpotlight = fromPDP && index === productSpotlightIndex && productSpotlightData.length > 0;
  return (
    <View style={{ height, width: screenWidth }}>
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
          markFilms={allowVideoControls}
          isHidden={hideProgressBar}
          columnIn={verticalScroll ? height : undefined}
        />
        {!hideProgressBar && socialBannerProps && (
          <SocialBanner productId={productId} {...socialBannerProps} />
        )}
      </View>
      {fromPDP && productId && <LookEntry productId={productId} onOpen={onOpenShopTheLook} />}
      {fromReviews && !isZoomed && (
        <ReviewArrows index={index} last={last} onTurn={(to) => pager.current?.goTo(to)} />
      )}
    </View>
  );
}
