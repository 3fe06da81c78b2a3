import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type PromoTile } from './types';
import { inOrder, isMeantFor } from './visibility';

/** What the services say about the current sale. Times are Indian clock time written as UTC. */
export type SaleInfo = Partial<{
  sale_start_time: string;
  sale_end_time: string;
  percentage_off: number;
  /** Sale products take the sale's own price, not their selling price. */
  need_discount: boolean;
  early_access_hour: number;
  pre_sale_hour: number;
  pre_sale_banner_url_for_x: string;
  pre_sale_banner_url_for_non_x: string;
  /** Of the countdown on that banner. */
  pre_sale_banner_text_color: string;
  sale_x_offer_tags: string[];
  sale_non_x_offer_tags: string[];
  sale_products: (number | string)[];
  plp_sale_banner_data: PlpSaleBanner;
  plp_sale_strip_data: PlpSaleStrip;
}>;

/** Leads from a listing into the sale's own. */
export type PlpSaleBanner = { bannerUrl?: string; type?: string; value?: string };
/** Short texts with markup above a listing of the sale, for members of the club and for others. */
export type PlpSaleStrip = { x?: string[]; nonX?: string[] };

/** The picture that announces the sale, for members of the club and for others. */
type PreSaleBannerData = { xBannerUrl?: string; nonXBannerUrl?: string; textColor?: string };

const initialState = {
  isSaleHeroCarouselLoading: false,
  /** Every hero tile of the sale; the shown ones are always filtered from here. */
  SaleHeroCarouselDataAll: [] as PromoTile[],
  SaleHeroCarouselData: [] as PromoTile[],
  /** A reminder of the sale is set, and the shopper is being told so. */
  isSaleNotifyToastVisible: false,
  isSaleReminderRefused: false,
  saleStartDate: '',
  saleEndDate: '',
  percentageOff: 0,
  needDiscount: true,
  /** Hours before the start from which members of the club may buy. */
  earlyAccessHour: null as number | null,
  preSaleHour: null as number | null,
  preSaleBannerData: null as PreSaleBannerData | null,
  saleProductsMap: {} as Record<string, true | undefined>,
  saleXOfferTags: [] as string[],
  saleNonXOfferTags: [] as string[],
  plpSaleBannerData: null as PlpSaleBanner | null,
  plpSaleStripData: null as PlpSaleStrip | null,
};

export const SaleHomeSlice = createSlice({
  name: 'SaleHome',
  initialState,
  reducers: {
    fetchSaleHeroCarouselData(state, _action: PayloadAction<{ isXUser: boolean }>) {
      state.isSaleHeroCarouselLoading = true;
    },
    fetchSaleHeroCarouselDataSuccess(
      state,
      { payload: { data, isXUser } }: PayloadAction<{ data: PromoTile[]; isXUser: boolean }>,
    ) {
      state.isSaleHeroCarouselLoading = false;
      state.SaleHeroCarouselDataAll = inOrder(data);
      state.SaleHeroCarouselData = state.SaleHeroCarouselDataAll.filter(isMeantFor(isXUser));
    },
    fetchSaleHeroCarouselDataFailure(state) {
      state.isSaleHeroCarouselLoading = false;
    },
    setSaleNotifyToastVisible(state, { payload }: PayloadAction<boolean>) {
      state.isSaleNotifyToastVisible = payload;
    },
    setSaleReminderRefused(state, { payload }: PayloadAction<boolean>) {
      state.isSaleReminderRefused = payload;
    },
    updateSaleHeroCarouselData(state, { payload: isXUser }: PayloadAction<boolean>) {
      state.SaleHeroCarouselData = state.SaleHeroCarouselDataAll.filter(isMeantFor(isXUser));
    },
    /** Members that are missing or empty leave what is known. */
    setSaleInfo(state, { payload }: PayloadAction<SaleInfo>) {
      state.saleStartDate = payload.sale_start_time || state.saleStartDate;
      state.saleEndDate = payload.sale_end_time || state.saleEndDate;
      state.percentageOff = payload.percentage_off || state.percentageOff;
      state.needDiscount = payload.need_discount === true;
      state.earlyAccessHour = payload.early_access_hour || state.earlyAccessHour;
      state.preSaleHour = payload.pre_sale_hour || state.preSaleHour;
      state.preSaleBannerData = {
        xBannerUrl: payload.pre_sale_banner_url_for_x,
        nonXBannerUrl: payload.pre_sale_banner_url_for_non_x,
        textColor: payload.pre_sale_banner_text_color,
      };
      state.saleXOfferTags = payload.sale_x_offer_tags ?? state.saleXOfferTags;
      state.saleNonXOfferTags = payload.sale_non_x_offer_tags ?? state.saleNonXOfferTags;
      state.plpSaleBannerData = payload.plp_sale_banner_data ?? state.plpSaleBannerData;
      state.plpSaleStripData = payload.plp_sale_strip_data ?? state.plpSaleStripData;
      if (payload.sale_products) {
        state.saleProductsMap = Object.fromEntries(payload.sale_products.map((id) => [id, true]));
      }
    },
  },
});

export const {
  fetchSaleHeroCarouselData,
  fetchSaleHeroCarouselDataSuccess,
  fetchSaleHeroCarouselDataFailure,
  setSaleNotifyToastVisible,
  setSaleReminderRefused,
  updateSaleHeroCarouselData,
  setSaleInfo,
} = SaleHomeSlice.actions;
