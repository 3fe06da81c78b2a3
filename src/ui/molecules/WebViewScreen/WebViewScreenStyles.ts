import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';
import { isIos } from '#/core/vocabulary';

/** Shared by all web view screens, with either a regular or a floating header. */
export const WebViewScreenStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  webview: { flex: 1 },
  containerWithHeader: { flex: 1, backgroundColor: palette.primaryBackground, paddingTop: 0 },
  webviewWithHeader: { flex: 1, marginTop: 0 },
  webviewOverlayWrapper: { flex: 1, paddingTop: vs(isIos ? 50 : 30) },
  overlayHeader: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    elevation: 20,
    paddingTop: vs(isIos ? 44 : 24),
    backgroundColor: 'transparent',
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)',
  },
  headerContent: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: s(16),
    paddingVertical: vs(12),
  },
  headerTitle: { flex: 1, textAlign: 'center', marginHorizontal: s(16), color: palette.primaryText },
  headerRight: { minWidth: s(60), alignItems: 'flex-end' },
  loadingContainer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.primaryBackground,
  },
  loadingHeader: { position: 'absolute', top: 0 },
  loaderImage: { backgroundColor: palette.transparent },
  errorContainer: { flex: 1, backgroundColor: palette.primaryBackground },
}));
