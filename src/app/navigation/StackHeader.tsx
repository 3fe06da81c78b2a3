import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { StackHeaderStyles } from './StackHeaderStyles';

function StackHeader({ withSearch }: { withSearch: boolean }) {
  const palette = usePalette();
  const styles = StackHeaderStyles(palette);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Go back"
        onPress={goBack}
        style={styles.button}
      >
        <SvgIcon name={svgIconsName.ChevronLeftSvg} primaryColor={palette.primaryText} />
      </Pressable>
      {withSearch && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Search"
          onPress={() => navigate(navigationRoutes.SearchEntryPage)}
          style={styles.button}
        >
          <SvgIcon name={svgIconsName.SearchSvg} primaryColor={palette.primaryText} />
        </Pressable>
      )}
    </View>
  );
}

const headers = {
  withSearch: () => <StackHeader withSearch />,
  plain: () => <StackHeader withSearch={false} />,
};

/** What a stack draws above a screen that asks for a header and has no titled one of its own. */
export const stackHeader = (withSearch: boolean) => (withSearch ? headers.withSearch : headers.plain);
