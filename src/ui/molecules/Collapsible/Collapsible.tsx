import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { s, type TextVariant } from '#/core/theme';
import { screenWidth, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { CollapsibleStyles } from './CollapsibleStyles';
import { childrenAnimationTime, titleAnimationTime } from './times';

export type CollapsibleProps = {
  title?: string;
  /** Shown in brackets after the title if above 0. */
  count?: number;
  children?: ReactNode;
  /** Controlled by the parent; changes are requested through `callback`. */
  isExpanded?: boolean;
  /** Calls `callback` to expand the section on mount, and whenever this becomes true. */
  expandedByDefault?: boolean;
  /** Toggle request; the parent should flip `isExpanded`. */
  callback: () => void;
  titleVariant?: TextVariant;
  expandedTitleVariant?: TextVariant;
  isUpperCase?: boolean;
  /** Centres the title while expanded. */
  isAnimatedTitle?: boolean;
  /** Uses plus and minus icons instead of arrows. */
  usePlusMinus?: boolean;
  backgrdColor?: string;
  titleColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  childrenContainerStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
};

const ease = Easing.inOut(Easing.ease);

/** Offset that centres the title, capped so that it does not overlap the icon. */
const centreOffset = (titleWidth: number) =>
  Math.max(0, Math.min((screenWidth - titleWidth - s(40)) / 2, screenWidth - titleWidth - s(58)));

/** Section with a header that expands and collapses its content. */
export function Collapsible({
  title = '',
  count = 0,
  children,
  isExpanded = false,
  expandedByDefault = false,
  callback,
  titleVariant = 'textMedium16',
  expandedTitleVariant = 'focusedTabIcon',
  isUpperCase = true,
  isAnimatedTitle = true,
  usePlusMinus = true,
  backgrdColor,
  titleColor,
  containerStyle,
  titleContainerStyle,
  childrenContainerStyle,
  titleTextStyle,
}: CollapsibleProps) {
  const palette = usePalette();
  const styles = CollapsibleStyles(palette);

  // Read through a ref, so that a section which the shopper collapsed does not reopen.
  const expand = useLatest(() => isExpanded || callback());
  useEffect(() => {
    if (expandedByDefault) expand.current();
  }, [expandedByDefault, expand]);

  // The height animates to the measured content height while opening, then switches to auto.
  const [wasExpanded, setWasExpanded] = useState(isExpanded);
  const [isOpening, setOpening] = useState(false);
  if (isExpanded !== wasExpanded) {
    setWasExpanded(isExpanded);
    setOpening(isExpanded);
  }
  const [contentHeight, setContentHeight] = useState(0);
  const [titleWidth, setTitleWidth] = useState(0);
  const openness = useSharedValue(0);
  const titleShift = useSharedValue(isExpanded ? 1 : 0);

  useEffect(() => {
    if (!isOpening) return;
    openness.value = 0;
    openness.value = withTiming(1, { duration: childrenAnimationTime, easing: ease }, (ended) => {
      if (ended) scheduleOnRN(setOpening, false);
    });
    titleShift.value = 0;
    titleShift.value = withTiming(1, { duration: titleAnimationTime, easing: ease });
  }, [isOpening, openness, titleShift]);

  const contentStyle = useAnimatedStyle(
    () => ({ height: isOpening ? openness.value * contentHeight : 'auto' }),
    [isOpening, contentHeight],
  );
  const titleOffset = isAnimatedTitle && isExpanded ? centreOffset(titleWidth) : 0;
  const titleStyle = useAnimatedStyle(
    () => ({ transform: [{ translateX: titleShift.value * titleOffset }] }),
    [titleOffset],
  );

  const onLayoutTitle = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setTitleWidth(layout.width);
  const [openIcon, closeIcon] = usePlusMinus
    ? [svgIconsName.PlusSvg, svgIconsName.MinusSvg]
    : [svgIconsName.ArrowDownSvg, svgIconsName.ArrowUpSvg];
  const colour = titleColor && { color: titleColor };
  const background = backgrdColor && { backgroundColor: backgrdColor };

  return (
    <View style={[styles.section, background, containerStyle]}>
      <Touchable
        accessibilityLabel={count > 0 ? `${title}, ${count}` : title}
        aria-expanded={isExpanded}
        onPress={callback}
        style={[styles.titleRow, background, titleContainerStyle]}
      >
        <Animated.View onLayout={onLayoutTitle} style={[styles.title, titleStyle]}>
          <Text
            variant={isExpanded ? expandedTitleVariant : titleVariant}
            uppercase={isUpperCase}
            style={[styles.titleText, !isAnimatedTitle && styles.fixedTitle, colour, titleTextStyle]}
          >
            {title}
          </Text>
          {count > 0 && (
            <Text variant="button4" style={[styles.count, colour]}>
              ({String(count).padStart(2, '0')})
            </Text>
          )}
        </Animated.View>
        <SvgIcon
          name={isExpanded ? closeIcon : openIcon}
          primaryColor={titleColor || palette.primaryTabIcon}
          {...(usePlusMinus && { height: s(18), width: s(18) })}
        />
      </Touchable>
      {isExpanded && (
        <Animated.View style={[styles.box, childrenContainerStyle, contentStyle]}>
          <View
            onLayout={({ nativeEvent: { layout } }) => setContentHeight(layout.height)}
            style={[styles.content, isOpening && styles.measured]}
          >
            {children}
          </View>
        </Animated.View>
      )}
    </View>
  );
}
