import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Text } from '../Text/Text';
import { Touchable } from '../Touchable/Touchable';
import { BannerCardStyles } from './BannerCardStyles';

/** Overlay with a restart button for a stopped video. */
export function RestartVeil({ onPress }: { onPress: () => void }) {
  const palette = usePalette();
  const styles = BannerCardStyles(palette);
  return (
    <View style={styles.veil}>
      <Touchable
        accessibilityLabel={stringConstants.Restart}
        activeOpacity={0.1}
        onPress={onPress}
        style={styles.restart}
      >
        <SvgIcon name={svgIconsName.RestartSvg} primaryColor={palette.white} height={vs(14)} width={s(14)} />
        <Text variant="textMedium14" style={styles.restartText}>
          {stringConstants.Restart}
        </Text>
      </Touchable>
    </View>
  );
}
