import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ownValue } from '#/core/utils/ownValue';
import { type Palette, themes } from './palettes';

export type ThemeState = { mode: string; palette: Palette; useSystemTheme: boolean };

export const getThemePalette = (name = 'light'): Palette => ownValue(themes, name) ?? themes.light;

const initialState: ThemeState = { mode: 'light', palette: themes.light, useSystemTheme: false };

export const themeSlice = createSlice({
  name: 'theme',
  initialState,
  reducers: {
    setTheme: (_state, { payload: mode }: PayloadAction<string>) => ({
      useSystemTheme: false,
      mode,
      palette: getThemePalette(mode),
    }),
    applySystemTheme: (_state, { payload: mode }: PayloadAction<string>) => ({
      useSystemTheme: true,
      mode,
      palette: getThemePalette(mode),
    }),
  },
});

export const { setTheme, applySystemTheme } = themeSlice.actions;
