/*
 * Confirms a finished registration with a celebration, the configured texts and an invitation to
 * follow on Instagram. It takes no props and sends nothing; its texts come from the store's
 * configuration, laid over the defaults.
 */
import { View } from 'react-native';
import { pop } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { Celebration } from '#/features/checkout/components/thankYou/Celebration';
import { CreatorsFollowInstagram } from '#/features/creators/components/CreatorsFollowInstagram';
import { Text, TextButton } from '#/ui';
import { selectCreatorMetaData } from '../../creatorMetaData';
import { creatorRegistrationStyles } from './CreatorRegistrationStyles';

export function SuccessScreen() {
  const palette = usePalette();
  const styles = creatorRegistrationStyles(palette);
  // The selector fills in missing texts, so `success_screen` can be read without a check. The
  // button pops two screens, this one and the one beneath it, so a change to how this screen is
  // opened has to keep that count right.
  const { title, description, button_title } = useAppSelector(selectCreatorMetaData).success_screen;
  return (
    <View style={styles.screen}>
      <View style={styles.centre}>
        <Celebration size={s(200)} tickColor={palette.brandPurple} />
        <Text variant="textBold21" accessibilityRole="header" style={styles.centredText}>
          {title}
        </Text>
        <Text variant="textLight14" style={[styles.centredText, styles.successText]}>
          {description}
        </Text>
        <CreatorsFollowInstagram />
      </View>
      <View style={styles.buttons}>
        <TextButton
          title={button_title}
          uppercase
          variant="contained"
          color={palette.primaryText}
          textColor={palette.primaryBackground}
          onPress={() => pop(2)}
          style={styles.button}
        />
      </View>
    </View>
  );
}
