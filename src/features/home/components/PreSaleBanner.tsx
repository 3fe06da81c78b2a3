import { useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { addClevertapEvent, addFirebaseEvent, eventName } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { useOnReached } from '#/core/hooks/useOnReached';
import { type TaskTools, useAppDispatch, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { shopperContact } from '#/features/account/contact';
import { fetchSaleHeroCarouselData, fetchTrendingOffers } from '#/features/sale/SaleHomeSlice';
import { postSaleNotifyRequest } from '#/features/sale/saleReminder';
import { saleOpening } from '#/features/sale/useSale';
import { fetchShopList } from '#/features/shop/shopSlice';
import { logFailure } from '#/net/log';
import { Timer } from '#/ui';
import { ImageCard } from '#/ui/molecules/ImageCard/ImageCard';
import { loadCarousel } from '../loadTiles';
import { DateType } from '../types';
import { bannerHeight, PreSaleBannerStyles, unfold } from './PreSaleBannerStyles';

async function loadSaleTiles(store: TaskTools) {
  const { dispatch, getState } = store;
  await loadCarousel(store, getState().global.isPlusStore);
  dispatch(fetchSaleHeroCarouselData());
  dispatch(fetchTrendingOffers());
  dispatch(fetchShopList({ isPlusStore: getState().global.isPlusStore }));
}

/** Reloads the tiles when the sale opens for this shopper. The feed calls it, as the banner unmounts at that moment. */
export function useReloadAtSaleOpening() {
  const store = useAppStore();
  useOnReached(useAppSelector(saleOpening), () =>
    loadSaleTiles(store).catch((error) => logFailure('sale begins', error)),
  );
}

/** Announces the sale and counts down to it. A tap asks for a reminder. */
export function PreSaleBanner() {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const isXUser = useAppSelector((state) => state.global.isXUser);
  const banner = useAppSelector((state) => state.SaleHome.preSaleBannerData);
  const opening = useAppSelector(saleOpening);
  const [isOver, setOver] = useState(false);
  const styles = PreSaleBannerStyles(usePalette());

  const url = isXUser ? banner?.xBannerUrl : banner?.nonXBannerUrl;
  if (isOver || !url) return null;

  const remind = () => {
    addFirebaseEvent(eventName.home_tap_notify_me);
    addClevertapEvent(eventName.home_tap_notify_me, {});
    const { loginAccessToken: jwtToken } = store.getState().login;
    if (jwtToken) {
      const { phone_number: phone = '' } = shopperContact(store.getState());
      postSaleNotifyRequest({ jwtToken, phone, dispatch });
    } else {
      dispatch(setShowLoginModal({ open: true, type: 'SALE_NOTIFY_ME' }));
    }
  };

  return (
    <Animated.View style={[styles.container, unfold]}>
      <ImageCard
        url={url}
        height={bannerHeight}
        isInViewport
        onPress={remind}
        accessibilityLabel="Remind me when the sale starts"
      />
      <View style={styles.countdown}>
        <Timer
          endDate={opening}
          dateType={DateType.START_DATE}
          isHomeCarousal
          showOnlyHrs
          timerVariant="textBold10"
          containerStyle={styles.pill}
          timerTextStyle={{ color: banner?.textColor || '#FFF' }}
          onTimerComplete={() => setOver(!!opening)}
        />
      </View>
    </Animated.View>
  );
}
