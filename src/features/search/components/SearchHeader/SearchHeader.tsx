import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui';
import { SearchBar, type SearchBarProps } from '../SearchBar/SearchBar';
import { SearchHeaderStyles } from './SearchHeaderStyles';

export function SearchHeader(props: Pick<SearchBarProps, 'autoFocus' | 'defaultValue'>) {
  const palette = usePalette();
  const styles = SearchHeaderStyles(palette);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.container, { paddingTop: top + vs(10), paddingBottom: vs(6) }]}>
      <IconButton
        accessibilityLabel="Go back"
        svgIconProps={{ name: svgIconsName.ChevronLeftSvg, height: vs(30), width: s(30) }}
        containerStyle={styles.back}
        onPress={goBack}
      />
      <SearchBar color={palette.secondarySearchColor} containerStyle={styles.bar} {...props} />
    </View>
  );
}
