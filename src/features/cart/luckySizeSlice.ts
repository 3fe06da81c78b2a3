import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { setUserId } from '#/core/globalSlice';
import type { ProductSummary } from '#/features/listing/types';

const noSizes = { topwearSize: '', bottomwearSize: '', footwearSize: '' };
const initialState = { luckySizeProductList: [] as ProductSummary[], isLoading: false, ...noSizes };

export type LuckySizes = typeof noSizes & { products: ProductSummary[] };

const isShoe = (product: ProductSummary) => product.shopify_product_type?.toLowerCase() === 'shoes';

export const luckySizeSlice = createSlice({
  name: 'luckySize',
  initialState,
  reducers: {
    fetchLuckySizeItems: () => ({ ...initialState, isLoading: true }),
    fetchLuckySizeItemsonSucess: (
      _state,
      { payload: { products, ...sizes } }: PayloadAction<LuckySizes>,
    ) => ({
      luckySizeProductList: [...products.filter((each) => !isShoe(each)), ...products.filter(isShoe)],
      isLoading: false,
      ...sizes,
    }),
    fetchLuckySizeItemsonFailure: () => initialState,
  },
  // A guest's deals do not hold for the shopper who signs in.
  extraReducers: (builder) => builder.addCase(setUserId, () => initialState),
});

export const { fetchLuckySizeItems, fetchLuckySizeItemsonSucess, fetchLuckySizeItemsonFailure } =
  luckySizeSlice.actions;
