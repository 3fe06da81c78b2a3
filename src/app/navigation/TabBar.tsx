import { type BottomTabBarButtonProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { memo, useState } from 'react';
import { Pressable } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { SvgIcon } from '#/icons';
import { Text, Tooltip } from '#/ui';
import { notePress } from '#/ui/hooks/TapShield';
import { coveredStyle } from './coveredStyle';
import { FloatingOverlay } from './FloatingOverlay';
import { quietWhenCovered } from './QuietWhenCovered';
import { TabBarStyles } from './TabBarStyles';
import {
  bottomNavData,
  getSvgIconProps,
  getTabBarVisibility,
  handleTabNavigation,
  type TabItem,
} from './tabs';
import { useProfileTooltip } from './useProfileTooltip';

const Tab = createBottomTabNavigator();

type Hint = Pick<ReturnType<typeof useProfileTooltip>, 'text' | 'isShown' | 'onEnd'>;

/** Memoised, because each navigation re-renders the buttons several times. */
const TabIcon = memo(function TabIcon({ item, focused }: { item: TabItem; focused: boolean }) {
  const palette = usePalette();
  return item.title ? (
    <Text allowFontScaling={false} variant={focused ? 'textBold16' : 'textLight16'}>
      {item.title}
    </Text>
  ) : (
    <SvgIcon {...getSvgIconProps(item.item_id, palette, focused)} />
  );
});

function TabButton({ item, button, hint }: { item: TabItem; button: BottomTabBarButtonProps; hint: Hint }) {
  const styles = TabBarStyles(usePalette());
  const userId = useAppSelector((state) => state.global.userId);
  const dispatch = useAppDispatch();
  const focused = !!button['aria-selected'];
  const icon = <TabIcon item={item} focused={focused} />;
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={item.label}
      aria-selected={focused}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      onPressIn={notePress}
      onPress={(event) =>
        handleTabNavigation(
          item,
          { isSelected: focused, ownPress: () => button.onPress?.(event) },
          userId,
          dispatch,
        )
      }
    >
      {item.item_id === 'profile' && hint.text ? (
        <Tooltip
          position="right"
          autoShow={hint.isShown}
          callback={hint.onEnd}
          duration={8000}
          arrowSize={40}
          content={hint.text}
          tooltipStyle={styles.hint}
        >
          {icon}
        </Tooltip>
      ) : (
        icon
      )}
    </Pressable>
  );
}

/** Memoised, because every wallet response re-renders `TabBar`. */
const Tabs = memo(function Tabs(hint: Hint) {
  const styles = TabBarStyles(usePalette());
  const [items] = useState(() => bottomNavData().filter((item) => item.visible));
  const hideBottomNav = useAppSelector((state) => state.profileLanding.hideBottomNav);
  return (
    <Tab.Navigator
      screenLayout={quietWhenCovered}
      screenOptions={({ navigation, route }) => ({
        headerShown: false,
        sceneStyle: coveredStyle(navigation, route, 'replaces'),
        tabBarStyle: getTabBarVisibility(hideBottomNav) === 'none' ? styles.hidden : styles.bar,
      })}
    >
      {items.map((item) => (
        <Tab.Screen
          key={item.route}
          name={item.route}
          component={item.component}
          options={{ tabBarButton: (button) => <TabButton item={item} button={button} hint={hint} /> }}
        />
      ))}
    </Tab.Navigator>
  );
});

/** The first screen of the root stack: five tabs, each with its own stack. */
export function TabBar() {
  const { isDue, ...hint } = useProfileTooltip();
  return (
    <>
      <Tabs {...hint} />
      <FloatingOverlay hadTooltip={isDue} />
    </>
  );
}
