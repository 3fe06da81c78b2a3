import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type LaunchOffer } from '#/core/utils/prices';

/** The offer of the current drop. */
export type LaunchingSoonOfferDetails = LaunchOffer & {
  /** Short texts that take turns with a product's countdown. */
  tags?: string[];
  banner_url?: string;
  offer_text?: string;
};

/** A product of a drop: "active" ones are part of the running drop, "draft" ones are announced. */
export type LaunchingSoonSku = { product_id: number | string; status: string; live_at?: number | string };

export type LaunchingSoonOffer = { sku_list: LaunchingSoonSku[]; offer_details: LaunchingSoonOfferDetails };

const initialState = {
  /** Ids of the running drop's products. */
  launchingSoonSkus1: [] as number[],
  /** Ids of the announced products. */
  launchingSoonSkus2: [] as number[],
  /** When each of them goes live, in milliseconds; 0 when that is not known. */
  launchingSoonSkuTypes: [] as { product_id: number; live_at: number }[],
  launchingSoonOfferDetails: null as LaunchingSoonOfferDetails | null,
};

const idsOf = (skus: LaunchingSoonSku[], status: string) =>
  skus.filter((sku) => sku.status === status).map((sku) => Number(sku.product_id));

export const wtwSlice = createSlice({
  name: 'wtw',
  initialState,
  reducers: {
    /** Without `keep` the former drop goes at once. */
    fetchLaunchingSoonOffer(state, { payload: keep }: PayloadAction<boolean | undefined>) {
      if (keep) return;
      state.launchingSoonSkus1 = [];
      state.launchingSoonSkus2 = [];
      state.launchingSoonOfferDetails = null;
    },
    fetchLaunchingSoonOfferFailure() {},
    fetchLaunchingSoonOfferSuccess(state, { payload }: PayloadAction<LaunchingSoonOffer>) {
      state.launchingSoonSkus1 = idsOf(payload.sku_list, 'active');
      state.launchingSoonSkus2 = idsOf(payload.sku_list, 'draft');
      state.launchingSoonOfferDetails = payload.offer_details;
      state.launchingSoonSkuTypes = payload.sku_list.map(({ product_id, live_at }) => ({
        product_id: Number(product_id),
        live_at: Number(live_at) || 0,
      }));
    },
  },
});

export const { fetchLaunchingSoonOffer, fetchLaunchingSoonOfferSuccess, fetchLaunchingSoonOfferFailure } =
  wtwSlice.actions;
