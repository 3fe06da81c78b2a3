import { type BottomTabBarButtonProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { SvgIcon } from '#/icons';
import { Text } from '#/ui/atoms';
import { coveredStyle } from './coveredStyle';
import { quietWhenCovered } from './QuietWhenCovered';
import { TabBarStyles } from './TabBarStyles';
import {
  bottomNavData,
  getSvgIconProps,
  getTabBarVisibility,
  handleTabNavigation,
  type TabItem,
} from './tabs';

const Tab = createBottomTabNavigator();

function TabButton({ item, button }: { item: TabItem; button: BottomTabBarButtonProps }) {
  const palette = usePalette();
  const styles = TabBarStyles(palette);
  const userId = useAppSelector((state) => state.global.userId);
  const dispatch = useAppDispatch();
  const focused = !!button['aria-selected'];
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={item.label}
      aria-selected={focused}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      onPress={(event) => handleTabNavigation(item, () => button.onPress?.(event), userId, dispatch)}
    >
      {item.title ? (
        <Text variant={focused ? 'textBold16' : 'textLight16'}>{item.title}</Text>
      ) : (
        <SvgIcon {...getSvgIconProps(item.item_id, palette, focused)} />
      )}
    </Pressable>
  );
}

/** The first screen of the root stack: the five tabs, each with a stack of its own. */
export function TabBar() {
  const styles = TabBarStyles(usePalette());
  const [items] = useState(() => bottomNavData().filter((item) => item.visible));
  return (
    <Tab.Navigator
      screenLayout={quietWhenCovered}
      screenOptions={({ navigation, route }) => ({
        headerShown: false,
        sceneStyle: coveredStyle(navigation, route),
        tabBarStyle: getTabBarVisibility() === 'none' ? styles.hidden : styles.bar,
      })}
    >
      {items.map((item) => (
        <Tab.Screen
          key={item.route}
          name={item.route}
          component={item.component}
          options={{ tabBarButton: (button) => <TabButton item={item} button={button} /> }}
        />
      ))}
    </Tab.Navigator>
  );
}
