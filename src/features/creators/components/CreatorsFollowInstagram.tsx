import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { creatorsInstagramHandle, creatorsInstagramUrl } from '#/net/settings';
import { openAddress } from '#/platform/openAddress';
import { SvgIcon, Text, Touchable } from '#/ui';
import { creatorsFollowInstagramStyles } from './creatorsFollowInstagramStyles';

/** `color` is for a page that ignores the display mode. */
export function CreatorsFollowInstagram({ color }: { color?: string }) {
  const palette = usePalette();
  const styles = creatorsFollowInstagramStyles(palette);
  const text = { color: color ?? palette.primaryText };
  return (
    <Touchable
      accessibilityLabel={`Follow us on Instagram, ${creatorsInstagramHandle}`}
      onPress={() => openAddress(creatorsInstagramUrl)}
      style={styles.prompt}
    >
      <View style={styles.row}>
        <SvgIcon name={svgIconsName.InstagramSvg} primaryColor={text.color} width={s(20)} height={s(20)} />
        <Text variant="textLight14" style={text}>
          Follow us
        </Text>
      </View>
      <Text variant="textBold14" style={[styles.handle, text]}>
        {creatorsInstagramHandle}
      </Text>
    </Touchable>
  );
}
