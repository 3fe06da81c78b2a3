/*
 * Renders a single touchable that looks like a search field but takes no text: a press anywhere on
 * it navigates to the search page. The banner inside gets its phrases from the top searches in the
 * store.
 */
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { ms, s, vs } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Touchable } from '../../atoms/Touchable/Touchable';
import { SocialBanner } from '../../molecules/SocialBanner/SocialBanner';

/** Holds the place of the search field until that is there: the top searches, and the way to the search page. */
export function SearchBar({ color }: { editable: boolean; color?: string }) {
  const { white } = usePalette();
  // One colour for border, icon and text, so a caller on a light ground has to pass only `color`.
  const ink = color ?? white;
  const keys = useAppSelector((state) => state.search.topSearchedKeys);
  // The height scales with the screen but never drops below 44, which keeps the bar easy to hit on
  // small phones.
  return (
    <Touchable
      accessibilityLabel="Search"
      onPress={() => navigate(navigationRoutes.SearchEntryPage)}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: s(10),
        height: Math.max(44, s(40)),
        paddingHorizontal: s(10),
        borderWidth: ms(0.5),
        borderColor: ink,
      }}
    >
      <SvgIcon name={svgIconsName.SearchSvg} primaryColor={ink} height={vs(22)} width={s(22)} />
      <SocialBanner
        data={keys.map((key) => `Search "${key}"`)}
        flipDuration={500}
        containerStyle={{ flex: 1, alignItems: 'flex-start', backgroundColor: 'transparent' }}
        textStyle={{ textTransform: 'none', fontSize: ms(12), color: ink }}
      />
    </Touchable>
  );
}
