import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RouteParams } from '#/core/navigation';

/** A page of the web shop that opens inside the app. */
export type WebPage = {
  path: string;
  name?: string;
  queryParams?: Record<string, string>;
  /** Extra route params for the web view screen. */
  additionalParams?: Omit<NonNullable<RouteParams['WebViewScreenChatBot']>, 'url'>;
};

const initialState = {
  /** The last requested page; kept across sign-in and cleared when the screen closes. */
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
