/*
 * Styles a dialog centred over a full-screen backdrop, with colours taken from the current
 * palette. The dialog fills the width inside the backdrop's padding up to its own maximum, and the
 * buttons wrap onto further rows when their texts do not fit side by side.
 */
import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

export const AlertHostStyles = paletteStyles((palette) => ({
  backdrop: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent55,
    padding: s(24),
  },
  dialog: {
    width: '100%',
    maxWidth: s(320),
    borderWidth: 1,
    borderColor: palette.borderDisabled,
    // No focus ring: the dialog is focused only to trap the keyboard.
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: palette.primaryBackground,
    paddingTop: vs(20),
    paddingHorizontal: s(20),
    paddingBottom: vs(8),
  },
  message: { marginTop: vs(8), color: palette.descTextColor },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: vs(12) },
  button: { minHeight: 44, minWidth: 44, justifyContent: 'center', paddingHorizontal: s(12) },
  destructive: { color: palette.red },
}));
