/*
 * Draws a status icon beside a bubble with a text and up to two links, using only its props and
 * the palette.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, TextButton } from '#/ui';
import { GigDescriptionStyles } from './GigDescriptionStyles';

/**
 * A link appears when its text is set, whether or not it has a handler, so the text and its
 * handler should be passed together. With neither text the whole row of links is left out, and no
 * gap remains for it.
 */
export type GigStatusUpdateProps = {
  text: string;
  linkText?: string;
  onLinkPress?: () => void;
  secondaryLinkText?: string;
  onSecondaryLinkPress?: () => void;
};

/** The speech bubble that says where the gig stands. It is light in both display modes. */
export function GigStatusUpdate({
  text,
  linkText,
  onLinkPress,
  secondaryLinkText,
  onSecondaryLinkPress,
}: GigStatusUpdateProps) {
  const palette = usePalette();
  const styles = GigDescriptionStyles(palette);
  // `as const` keeps the values as literal types. As plain strings they would not fit the button's
  // `variant` and `titleVariant` when spread.
  const link = { variant: 'underline', titleVariant: 'textBold12', textColor: palette.brandPurple } as const;
  return (
    <View style={styles.note}>
      <SvgIcon name={svgIconsName.GigStatusSvg} width={45} height={59} />
      <View style={styles.bubble}>
        <Text variant="textRegular12" accessibilityLiveRegion="polite" style={styles.black}>
          {text}
        </Text>
        {!!(linkText || secondaryLinkText) && (
          <View style={styles.links}>
            {!!linkText && <TextButton {...link} title={linkText} onPress={onLinkPress} />}
            {!!secondaryLinkText && (
              <TextButton {...link} title={secondaryLinkText} onPress={onSecondaryLinkPress} />
            )}
          </View>
        )}
      </View>
    </View>
  );
}
