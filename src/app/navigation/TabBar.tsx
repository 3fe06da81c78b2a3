import { type BottomTabBarButtonProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { SvgIcon } from '#/icons';
import { Text, Tooltip } from '#/ui';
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

type Hint = ReturnType<typeof useProfileTooltip>;

function TabButton({ item, button, hint }: { item: TabItem; button: BottomTabBarButtonProps; hint: Hint }) {
  const palette = usePalette();
  const styles = TabBarStyles(palette);
  const userId = useAppSelector((state) => state.global.userId);
  const dispatch = useAppDispatch();
  const focused = !!button['aria-selected'];
  const icon = item.title ? (
    <Text allowFontScaling={false} variant={focused ? 'textBold16' : 'textLight16'}>
      {item.title}
    </Text>
  ) : (
    <SvgIcon {...getSvgIconProps(item.item_id, palette, focused)} />
  );
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={item.label}
      aria-selected={focused}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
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

/** The first screen of the root stack: five tabs, each with its own stack. */
export function TabBar() {
  const styles = TabBarStyles(usePalette());
  const [items] = useState(() => bottomNavData().filter((item) => item.visible));
  const hideBottomNav = useAppSelector((state) => state.profileLanding.hideBottomNav);
  const hint = useProfileTooltip();
  return (
    <>
      <Tab.Navigator
        screenLayout={quietWhenCovered}
        screenOptions={({ navigation, route }) => ({
          headerShown: false,
          sceneStyle: coveredStyle(navigation, route),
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
      <FloatingOverlay hadTooltip={hint.isDue} />
    </>
  );
}
