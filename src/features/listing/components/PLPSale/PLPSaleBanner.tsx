import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { vs } from '#/core/theme';
import { ImageCard } from '#/ui';
import { navigateToPLP2 } from '../../openListing';

/** Links other listings to the running sale. */
export function PLPSaleBanner() {
  const dispatch = useAppDispatch();
  const banner = useAppSelector((state) => state.SaleHome.plpSaleBannerData);
  if (!banner?.bannerUrl) return null;
  const { bannerUrl, type, value } = banner;
  const open = () => {
    if (type && value) navigateToPLP2({ key: type, value, title: 'Sale', dispatch });
    addFirebaseEvent(eventName.plp_tap_sale_banner);
  };
  return (
    <ImageCard
      url={bannerUrl}
      height={vs(100)}
      isInViewport
      accessibilityLabel="Open the sale"
      onPress={open}
    />
  );
}
