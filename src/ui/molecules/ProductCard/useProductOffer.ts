import { useEachMinute } from '#/core/hooks/useEachMinute';
import { useAppSelector } from '#/core/store';
import { convertToUTC, getDropsText } from '#/core/utils/dates';
import { displayWTWTimer, displayWTWTimerInCart } from '#/core/utils/prices';
import { useSale } from '#/features/sale/useSale';

type Options = {
  /** Counts down to the end of the product's drop. */
  displayTimer: boolean;
  /** Counts down to the drop's start instead, or shows its day. */
  showDropsIn: boolean;
};

/** Current sale and drop state of a product. */
export function useProductOffer(productId: number | string, { displayTimer, showDropsIn }: Options) {
  const id = Number(productId);
  const { isSaleLive, isXUser } = useSale();
  const isSaleProduct = useAppSelector((state) => !!state.SaleHome.saleProductsMap[id]) && isSaleLive;
  const saleEndDate = useAppSelector((state) => state.SaleHome.saleEndDate);
  const saleTags = useAppSelector(({ SaleHome }) =>
    isXUser ? SaleHome.saleXOfferTags : SaleHome.saleNonXOfferTags,
  );

  const activeIds = useAppSelector((state) => state.wtw.launchingSoonSkus1);
  const isAnnounced = useAppSelector((state) => state.wtw.launchingSoonSkus2.includes(id));
  const offer = useAppSelector((state) => state.wtw.launchingSoonOfferDetails);
  const liveAt = useAppSelector(
    (state) => state.wtw.launchingSoonSkuTypes.find((sku) => sku.product_id === id)?.live_at,
  );
  const { isLaunchOn, isNotStarted } = useEachMinute(() => ({
    isLaunchOn: displayWTWTimer(activeIds, offer, id),
    isNotStarted: displayWTWTimerInCart(activeIds, offer, id),
  }));

  const tags = isSaleProduct ? saleTags : (offer?.tags ?? []);
  const hasDropDay = showDropsIn && liveAt !== undefined && !!offer?.start_time && !!offer.end_time;
  const launchEnd = showDropsIn ? offer?.start_time : offer?.end_time;
  return {
    isSaleLive,
    isSaleProduct,
    isLaunchOn,
    isLaunchingSoon: isNotStarted || isAnnounced,
    tags,
    endDate: isSaleProduct && saleEndDate ? convertToUTC(saleEndDate) : launchEnd,
    isCountdownOn: (isSaleProduct && tags.length > 0) || (displayTimer && (isLaunchOn || isAnnounced)),
    day: hasDropDay ? getDropsText(liveAt) : '',
  };
}
