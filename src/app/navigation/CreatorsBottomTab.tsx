import { type BottomTabBarButtonProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppSelector, usePalette } from '#/core/store';
import { type Palette, s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { useCreatorsMetaData } from '#/features/creatorOnboarding/useCreatorsMetaData';
import { CreatorNotifications } from '#/features/creators/screens/CreatorNotifications';
import { CreatorProfile } from '#/features/creators/screens/CreatorProfile';
import { CreatorsGigsAnalytics } from '#/features/creators/screens/CreatorsGigsAnalytics';
import { CreatorsGigsPage } from '#/features/creators/screens/CreatorsGigsPage';
import { CreatorsHomePage } from '#/features/creators/screens/CreatorsHomePage';
import { useCheckHasNewNotifications } from '#/features/creators/useCreatorNotifications';
import { FullScreen, SvgIcon, type SvgIconProps, Text, Touchable } from '#/ui';
import { CreatorsBottomTabStyles } from './CreatorsBottomTabStyles';
import { coveredStyle } from './coveredStyle';
import { quietWhenCovered } from './QuietWhenCovered';

const creatorsBottomTabData = [
  { name: 'Home', component: CreatorsHomePage, eventName: eventName.cp_bottom_nav_home },
  { name: 'Gigs', component: CreatorsGigsPage, eventName: eventName.cp_bottom_nav_my_gigs },
  {
    name: 'Notifications',
    component: CreatorNotifications,
    eventName: eventName.cp_bottom_nav_notifications,
  },
  { name: 'Analytics', component: CreatorsGigsAnalytics, eventName: eventName.cp_bottom_nav_analytics },
  { name: 'Profile', component: CreatorProfile, eventName: eventName.cp_bottom_nav_profile },
] as const;

type CreatorsTab = (typeof creatorsBottomTabData)[number];

function getSvgIconProps(name: CreatorsTab['name'], palette: Palette, hasDot: boolean): SvgIconProps {
  switch (name) {
    case 'Home':
      return { name: svgIconsName.HomeInactiveSvg, strokeWidth: 1.5 };
    case 'Gigs':
      return { name: svgIconsName.MyGigsSvg };
    case 'Notifications':
      return {
        name: svgIconsName.BellIconSvg,
        secondaryColor: hasDot ? palette.red : palette.transparent,
        tertiaryColor: hasDot ? palette.primaryBackground : palette.transparent,
      };
    case 'Analytics':
      return { name: svgIconsName.AnalyticsSvg };
    case 'Profile':
      return {
        name: svgIconsName.ProfileInactiveSvg,
        secondaryColor: palette.primaryBackground,
        strokeWidth: 1.5,
      };
  }
}

function TabButton({ tab, button }: { tab: CreatorsTab; button: BottomTabBarButtonProps }) {
  const palette = usePalette();
  const hasDot = useAppSelector(
    (state) => tab.name === 'Notifications' && state.creators.hasNewNotifications,
  );
  const focused = !!button['aria-selected'];
  return (
    <Touchable
      accessibilityRole="tab"
      accessibilityLabel={hasDot ? `${tab.name}, unread` : tab.name}
      aria-selected={focused}
      onPress={(event) => {
        addFirebaseEvent(tab.eventName);
        button.onPress?.(event);
      }}
      style={CreatorsBottomTabStyles(palette).button}
    >
      <SvgIcon
        {...getSvgIconProps(tab.name, palette, hasDot)}
        primaryColor={focused ? palette.brandPurpleText : palette.primaryTabIcon}
        width={s(20)}
        height={s(20)}
      />
    </Touchable>
  );
}

/** Raised by any tab through `setLoading`. */
function BusyOverlay() {
  const palette = usePalette();
  const styles = CreatorsBottomTabStyles(palette);
  const { value, text } = useAppSelector((state) => state.creators.loading);
  if (!value) return null;
  return (
    <FullScreen label={text || 'Please wait'} style={styles.overlay}>
      <View style={styles.overlayPanel}>
        <ActivityIndicator color={palette.white} />
        {!!text && (
          <Text variant="textRegular12" style={styles.overlayText}>
            {text}
          </Text>
        )}
      </View>
    </FullScreen>
  );
}

const Tab = createBottomTabNavigator();

/** An approved creator's five tabs. Going back from any of them shows Home. */
export function CreatorsBottomTab() {
  const styles = CreatorsBottomTabStyles(usePalette());
  useCreatorsMetaData();
  const checkHasNewNotifications = useCheckHasNewNotifications();
  return (
    <>
      <Tab.Navigator
        screenLayout={quietWhenCovered}
        screenListeners={{ tabPress: checkHasNewNotifications }}
        screenOptions={({ navigation, route }) => ({
          headerShown: false,
          sceneStyle: coveredStyle(navigation, route, 'replaces'),
          tabBarStyle: styles.bar,
        })}
      >
        {creatorsBottomTabData.map((tab) => (
          <Tab.Screen
            key={tab.name}
            name={tab.name}
            component={tab.component}
            options={{ tabBarButton: (button) => <TabButton tab={tab} button={button} /> }}
          />
        ))}
      </Tab.Navigator>
      <BusyOverlay />
    </>
  );
}
