import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RouteParams } from '#/core/navigation';

/** A page of the web shop that opens inside the app. */
export type WebPage = {
  path: string;
  name?: string;
  queryParams?: Record<string, string>;
  /** Further parameters of the screen that shows it. */
  additionalParams?: Omit<NonNullable<RouteParams['WebViewScreenChatBot']>, 'url'>;
};

const initialState = {
  /** The page asked for last; it outlasts a sign-in and goes when the screen closes. */
  webViewParams: null as WebPage | null,
};

export const webViewSlice = createSlice({
  name: 'webView',
  initialState,
  reducers: {
    setWebViewParams(state, { payload }: PayloadAction<WebPage>) {
      state.webViewParams = payload;
    },
    clearWebViewParams(state) {
      state.webViewParams = null;
    },
  },
});

export const { setWebViewParams, clearWebViewParams } = webViewSlice.actions;
