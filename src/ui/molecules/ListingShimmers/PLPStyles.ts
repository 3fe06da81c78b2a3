import { type Palette, paletteStyles, s, vs } from '#/core/theme';
import { isIos, screenWidth } from '#/core/vocabulary';

const fixed = paletteStyles((palette) => {
  const ground = { backgroundColor: palette.primaryBackground };
  return {
    container: { flex: 1, ...ground },

    // The header that floats over the list. It starts a point higher, because TalkBack reads by position: of two
    // siblings that start at the same height, the taller one comes first.
    navBar: {
      position: 'absolute',
      top: -1,
      left: 0,
      right: 0,
      zIndex: 4,
      elevation: 4,
      paddingTop: 1,
      ...ground,
    },
    headerSaleBanner: ground,

    // The bar over a listing's banner
    bannerIconContainer: {
      position: 'absolute',
      top: 0,
      zIndex: 5,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      width: '100%',
      height: vs(isIos ? 88 : 68),
      paddingTop: vs(isIos ? 42 : 12),
      paddingHorizontal: s(10),
    },
    bannerIconContainerSearch: { height: vs(isIos ? 110 : 68) },

    // The row with the search field
    headerSearchBarContainer: { paddingTop: vs(isIos ? 50 : 30), ...ground },
    headerSearchBarContainerBanner: {
      paddingTop: vs(isIos ? 10 : 30),
      backgroundColor: palette.transparent,
    },
    headerSearchBar: { flexDirection: 'row', alignItems: 'center', height: vs(50), paddingRight: s(16) },
    headerLeft: { marginLeft: s(16) },
    searchBar: { width: screenWidth - s(44) },
    searchBarContainer: { marginLeft: 0, marginRight: s(16) },

    scrollToTopButton: {
      position: 'absolute',
      bottom: vs(14),
      right: s(14),
      padding: vs(10),
      borderRadius: vs(50),
      backgroundColor: 'rgba(0,0,0,0.4)',
    },

    // Placeholders of product cards
    row: { flexDirection: 'row' },
    headerLoading: { marginTop: vs(10) },
    gridLoadingContainer: {
      flexDirection: 'row',
      marginTop: vs(30),
      marginHorizontal: s(16),
      marginBottom: vs(16),
    },
    loadingCardRow: { flexDirection: 'row', justifyContent: 'space-between' },
    loadingThreeCard: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: vs(2) },
    loadingCardContent: { marginLeft: s(10), marginTop: vs(8) },
    loadingTitle: { marginRight: s(8), marginBottom: vs(6) },
    loadingPrice: { marginRight: s(8), marginBottom: vs(6) },
    loadingColor: { marginRight: s(8), marginBottom: vs(20) },
  };
});

/** The style sheet of the product listings. `paddingTop` is the height of the header that floats over the list. */
export const PLPStyles = (palette: Palette, paddingTop = 0) => ({
  ...fixed(palette),
  bannerNavbar: { height: paddingTop, backgroundColor: palette.primaryBackground },
  productContainer: { paddingTop, backgroundColor: palette.primaryBackground },
});
