import { Pressable, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { ms, s, type TextVariant, vs } from '#/core/theme';
import { isIos, navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { IconButton, type IconButtonProps } from '#/ui/atoms/IconButton/IconButton';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { HeaderSwitcher } from './HeaderSwitcher';
import { NavHeaderStyles } from './NavHeaderStyles';

export type NavHeaderProps = {
  /** Shown in capitals. */
  headerTitle?: string;
  titleVariant?: TextVariant;
  headerTitleStyle?: StyleProp<TextStyle>;
  onPressTitle?: () => void;
  /** Moves or fades the title while the page scrolls. */
  animatedTextStyle?: StyleProp<AnimatedStyle<ViewStyle>>;
  /** Shows the back button; `leftIconProps` overrides its defaults. */
  headerLeft?: boolean;
  leftIconProps?: Partial<IconButtonProps>;
  leftContainerStyle?: StyleProp<ViewStyle>;
  /** Shows the search button; `rightIconProps` overrides its defaults. */
  headerRight?: boolean;
  rightIconProps?: Partial<IconButtonProps>;
  /** Each of these two buttons renders only if both its label and its handler are set. */
  headerRightButton?: string;
  onPressHeaderRightButton?: () => void;
  headerRightSmallButton?: string;
  onPressHeaderRightSmallButton?: () => void;
  /** Set while a sheet is open: tints the header and disables its controls; taps call `callback`. */
  modalOverlay?: boolean;
  /** Called on any tap with `modalOverlay`, or with the label of the tapped switcher tab. */
  callback?: (label?: string) => void;
  needSafeArea?: boolean;
  headerContainerStyle?: StyleProp<ViewStyle>;
  /** Replace the title with the switcher of the NEW tab or of the coin history. */
  isWTW?: boolean;
  isXHistory?: boolean;
  /** The first switcher tab is active when both are true. */
  isNewArrivals?: boolean;
  isAllPoints?: boolean;
};

/** Standard screen header: back button, title and up to three controls. */
export function NavHeader({
  headerTitle = '',
  titleVariant = 'title2',
  headerTitleStyle,
  onPressTitle,
  animatedTextStyle,
  headerLeft = true,
  leftIconProps,
  leftContainerStyle,
  headerRight = true,
  rightIconProps,
  headerRightButton = '',
  onPressHeaderRightButton,
  headerRightSmallButton = '',
  onPressHeaderRightSmallButton,
  modalOverlay = false,
  callback,
  needSafeArea = true,
  headerContainerStyle,
  isWTW = false,
  isXHistory = false,
  isNewArrivals = true,
  isAllPoints = true,
}: NavHeaderProps) {
  const palette = usePalette();
  const styles = NavHeaderStyles(palette);
  const { top } = useSafeAreaInsets();
  const covered = modalOverlay && styles.untouchable;
  const needsWideSides = !!headerRightSmallButton || (headerRight && !!headerRightButton);

  const row = (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={modalOverlay ? () => callback?.() : undefined}
      style={[styles.header, !modalOverlay && styles.noControl, headerContainerStyle]}
    >
      <View style={[styles.left, leftContainerStyle, covered]}>
        {headerLeft && (
          <IconButton
            accessibilityLabel="Go back"
            svgIconProps={{ name: svgIconsName.ChevronLeftSvg }}
            onPress={goBack}
            containerStyle={styles.icon}
            {...leftIconProps}
            disabled={modalOverlay}
          />
        )}
      </View>
      <Animated.View style={[styles.middle, !needsWideSides && styles.wideMiddle, animatedTextStyle]}>
        {isWTW || isXHistory ? (
          <HeaderSwitcher
            pages={isWTW ? 'newPage' : 'coins'}
            isFirstActive={isNewArrivals && isAllPoints}
            onSelect={callback}
          />
        ) : (
          !!headerTitle && (
            <Text
              isTight
              accessibilityRole="header"
              variant={titleVariant}
              uppercase
              numberOfLines={2}
              style={[styles.headerTitle, headerTitleStyle, covered]}
              onPress={modalOverlay ? undefined : onPressTitle}
            >
              {headerTitle}
            </Text>
          )
        )}
      </Animated.View>
      <View style={[styles.right, covered]}>
        {headerRight && (
          <IconButton
            accessibilityLabel="Search"
            svgIconProps={{
              name: svgIconsName.SearchSvg,
              primaryColor: palette.primaryTabIcon,
              height: vs(20),
              width: s(20),
              strokeWidth: ms(1.5),
            }}
            onPress={() => navigate(navigationRoutes.SearchEntryPage)}
            containerStyle={styles.icon}
            {...rightIconProps}
            disabled={modalOverlay}
          />
        )}
        {!!headerRightButton && onPressHeaderRightButton && (
          <TextButton
            variant="text"
            titleVariant="h5"
            uppercase
            title={headerRightButton}
            onPress={onPressHeaderRightButton}
            style={styles.textButton}
            disabled={modalOverlay}
          />
        )}
        {!!headerRightSmallButton && onPressHeaderRightSmallButton && (
          <TextButton
            variant="contained"
            titleVariant="textBold12"
            title={headerRightSmallButton}
            onPress={onPressHeaderRightSmallButton}
            color={palette.tertiaryColor}
            textColor={palette.primaryBackground}
            style={styles.smallButton}
            titleStyle={styles.smallButtonTitle}
            disabled={modalOverlay}
          />
        )}
      </View>
    </Pressable>
  );
  if (!needSafeArea) return row;
  return (
    <View style={[styles.headerContainer, { paddingTop: top + (isIos ? 0 : vs(10)) }]}>
      {modalOverlay && <View style={styles.modalOverlay} />}
      {row}
    </View>
  );
}
