import { ActivityIndicator, type StyleProp, type TextStyle, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, type TextVariant, typography, vs } from '#/core/theme';
import { blackDotLoader, dotLoader, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { IconButton, type IconButtonProps } from '../IconButton/IconButton';
import { Image } from '../Image/Image';
import { Shimmer } from '../Shimmer/Shimmer';
import { Text } from '../Text/Text';
import { Touchable, type TouchableProps } from '../Touchable/Touchable';
import { touchSlop } from '../Touchable/touchSlop';
import { buttonColours, TextButtonStyles, type TextButtonVariant } from './TextButtonStyles';

/** An icon beside the title. Without an `onPress` of its own it is part of the button. */
type SideIcon = Omit<IconButtonProps, 'accessibilityLabel'> & { accessibilityLabel?: string };

export type TextButtonProps = Omit<TouchableProps, 'children'> & {
  title?: string;
  variant?: TextButtonVariant;
  titleStyle?: StyleProp<TextStyle>;
  uppercase?: boolean;
  /** Truncates the title to this many lines. */
  numberOfLines?: number;
  titleVariant?: TextVariant;
  /** Border colour, and the fill of "contained". Defaults to white, for dark backgrounds. */
  color?: string;
  textColor?: string;
  leftIconProps?: SideIcon;
  rightIconProps?: SideIcon;
  showLoader?: boolean;
  showDotLoader?: boolean;
  showBlackDotLoader?: boolean;
  dotLoaderStyle?: { height: number; width: number };
  /** Renders the title over a shimmer of `shimmerWidth` by `shimmerHeight`. */
  showShimmer?: boolean;
  shimmerWidth?: number;
  shimmerHeight?: number;
  darkShimmer?: boolean;
  showLockOnLeft?: boolean;
  lockIconColor?: string;
};

function TitleIcon({ icon }: { icon: SideIcon }) {
  if (icon.onPress) return <IconButton {...icon} accessibilityLabel={icon.accessibilityLabel ?? ''} />;
  return (
    <View style={icon.style ?? icon.containerStyle}>
      <SvgIcon {...icon.svgIconProps} />
    </View>
  );
}

/** Standard text button for forms and sheets. */
export function TextButton({
  title,
  style,
  variant = 'outlined',
  titleStyle,
  uppercase = false,
  numberOfLines,
  titleVariant = 'button',
  color,
  textColor,
  leftIconProps,
  rightIconProps,
  showLoader = false,
  showDotLoader = false,
  showBlackDotLoader = false,
  dotLoaderStyle = { height: vs(60), width: s(60) },
  showShimmer = false,
  shimmerWidth = 0,
  shimmerHeight = 0,
  darkShimmer = false,
  showLockOnLeft = false,
  lockIconColor,
  ...rest
}: TextButtonProps) {
  const palette = usePalette();
  const styles = TextButtonStyles(palette);
  const colours = buttonColours(variant, palette, color, textColor);
  const shape = variant === 'outlined' || variant === 'contained' ? null : styles[variant];
  const container = [
    styles.container,
    { borderColor: colours.border },
    colours.fill ? { backgroundColor: colours.fill } : null,
    shape,
    showShimmer && styles.shimmerParentStyle,
    style,
  ];
  const { lineHeight = 0, fontSize = 0 }: TextStyle = typography[titleVariant];
  const titleSize = { width: (title?.length ?? 0) * fontSize * 0.5, height: lineHeight };
  const text = (
    <Text
      isTight
      variant={titleVariant}
      numberOfLines={numberOfLines}
      style={[styles.title, { color: colours.title }, uppercase && styles.uppercaseText, titleStyle]}
    >
      {title}
    </Text>
  );

  return (
    <Touchable
      activeOpacity={0.4}
      accessibilityState={{ busy: showLoader || showDotLoader, disabled: !!rest.disabled }}
      hitSlop={touchSlop(titleSize, container)}
      style={container}
      {...rest}
    >
      {showShimmer ? (
        <>
          <Shimmer
            width={shimmerWidth}
            height={shimmerHeight}
            duration={3500}
            sweepWidth={s(75)}
            baseColor={darkShimmer ? palette.black : palette.primaryText}
            highlightColor={darkShimmer ? palette.whiteShimmer : palette.shimmerButtonColor}
          />
          <View style={[styles.shimmerTextContainer, { width: shimmerWidth, height: shimmerHeight }]}>
            {text}
          </View>
        </>
      ) : (
        <>
          {showLockOnLeft && (
            <View style={styles.lockIconContainer}>
              <SvgIcon
                name={svgIconsName.LockSvg}
                height={vs(16)}
                width={s(16)}
                primaryColor={lockIconColor || palette.black}
              />
            </View>
          )}
          {leftIconProps && <TitleIcon icon={leftIconProps} />}
          {text}
          {rightIconProps && <TitleIcon icon={rightIconProps} />}
          {showLoader && <ActivityIndicator size="small" color={colours.title} style={styles.loader} />}
          {showDotLoader && (
            <Image
              uri={showBlackDotLoader ? blackDotLoader : dotLoader}
              {...dotLoaderStyle}
              style={styles.dotLoaderBg}
            />
          )}
        </>
      )}
    </Touchable>
  );
}
