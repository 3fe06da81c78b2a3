/*
 * Shows a rider's name and number as one touchable block, and a press hands a tel: address to
 * openAddress.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { openAddress } from '#/platform/openAddress';
import { SvgIcon, Text, Touchable } from '#/ui';
import type { RiderDetails } from '../orderTypes';
import { OrderStyles } from './OrderStyles';

export function RiderContactCard({ riderDetails: { name, phoneNumber } }: { riderDetails: RiderDetails }) {
  // The palette is kept in a variable because it serves twice, for the styles and for the logo's
  // colour.
  const palette = usePalette();
  const styles = OrderStyles(palette);
  // The +91 belongs to the visible label. The tel: address gets phoneNumber exactly as
  // riderDetails holds it.
  return (
    <Touchable onPress={() => openAddress(`tel:${phoneNumber}`)} style={styles.rider}>
      <Text variant="textRegular12" style={styles.underlined}>{`Call ${name} +91 ${phoneNumber}`}</Text>
      <View style={styles.inline}>
        <Text variant="textLight10">{'Available for '}</Text>
        <SvgIcon
          name={svgIconsName.QuickLogo}
          width={ms(36)}
          height={ms(10)}
          primaryColor={palette.primaryText}
        />
      </View>
    </Touchable>
  );
}
