import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type PromoTile } from './types';
import { isMeantFor } from './visibility';

/** What the services say about the current sale. Times are Indian clock time written as UTC. */
export type SaleInfo = Partial<{
  sale_start_time: string;
  sale_end_time: string;
  percentage_off: number;
  /** Sale products take the sale's own price, not their selling price. */
  need_discount: boolean;
  early_access_hour: number;
  pre_sale_hour: number;
  sale_x_offer_tags: string[];
  sale_non_x_offer_tags: string[];
  sale_products: (number | string)[];
}>;

const initialState = {
  /** Every hero tile of the sale; the shown ones are always filtered from here. */
  SaleHeroCarouselDataAll: [] as PromoTile[],
  SaleHeroCarouselData: [] as PromoTile[],
  isSaleNotifyToastVisible: false,
  saleStartDate: '',
  saleEndDate: '',
  percentageOff: 0,
  needDiscount: true,
  /** Hours before the start from which members of the club may buy. */
  earlyAccessHour: null as number | null,
  preSaleHour: null as number | null,
  saleProductsMap: {} as Record<string, true | undefined>,
  saleXOfferTags: [] as string[],
  saleNonXOfferTags: [] as string[],
};

export const SaleHomeSlice = createSlice({
  name: 'SaleHome',
  initialState,
  reducers: {
    setSaleNotifyToastVisible(state, { payload }: PayloadAction<boolean>) {
      state.isSaleNotifyToastVisible = payload;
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
      state.saleXOfferTags = payload.sale_x_offer_tags ?? state.saleXOfferTags;
      state.saleNonXOfferTags = payload.sale_non_x_offer_tags ?? state.saleNonXOfferTags;
      if (payload.sale_products) {
        state.saleProductsMap = Object.fromEntries(payload.sale_products.map((id) => [id, true]));
      }
    },
  },
});

export const { setSaleNotifyToastVisible, updateSaleHeroCarouselData, setSaleInfo } = SaleHomeSlice.actions;
