import { setStringAsync } from 'expo-clipboard';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { type IconName, SvgIcon } from '#/icons';
import { logFailure } from '#/net/log';
import { Text } from '../Text/Text';
import { TextButton } from '../TextButton/TextButton';
import { Touchable } from '../Touchable/Touchable';
import { ActionCardStyles } from './ActionCardStyles';

export type ActionCardProps = {
  title?: string;
  description?: string;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  titleVariant?: TextVariant;
  descriptionVariant?: TextVariant;
  numberOfLines?: number;
  iconName?: IconName;
  iconSize?: number;
  /** Adds a button that copies the description to the clipboard. */
  copyDescription?: boolean;
  /** Called after a successful copy. */
  copyCallback?: () => void;
};

/** Card with a title, a short description and an optional icon; pressable with `onPress`. */
export function ActionCard({
  title,
  description = '',
  onPress,
  containerStyle,
  titleStyle,
  descriptionStyle,
  titleVariant = 'textBold14',
  descriptionVariant = 'textLight12',
  numberOfLines = 2,
  iconName,
  iconSize = 32,
  copyDescription = false,
  copyCallback,
}: ActionCardProps) {
  const palette = usePalette();
  const styles = ActionCardStyles(palette);
  const copy = () =>
    setStringAsync(description)
      .then(() => copyCallback?.())
      .catch((error) => logFailure('copy', error));
  const Card = onPress ? Touchable : View;
  return (
    <Card
      {...(onPress && { onPress, activeOpacity: 0.8, holdsButtons: copyDescription })}
      accessibilityLabel={[title, description].filter(Boolean).join(', ')}
      style={[styles.card, iconName && styles.withIcon, containerStyle]}
    >
      {iconName && (
        <View style={styles.icon}>
          <SvgIcon name={iconName} height={iconSize} width={iconSize} />
        </View>
      )}
      <View style={styles.texts}>
        <Text isTight variant={titleVariant} style={[styles.title, titleStyle]}>
          {title}
        </Text>
        <View style={styles.row}>
          <Text
            isTight
            variant={descriptionVariant}
            numberOfLines={numberOfLines}
            style={[styles.description, copyDescription && styles.besideCopy, descriptionStyle]}
          >
            {description}
          </Text>
          {copyDescription && (
            <TextButton
              variant="text"
              title="Copy"
              titleVariant="textBold12"
              textColor={palette.brandPurpleText}
              onPress={copy}
            />
          )}
        </View>
      </View>
    </Card>
  );
}
