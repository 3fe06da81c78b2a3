import { View } from 'react-native';
import { addClevertapEvent, addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { NavHeaderStyles } from './NavHeaderStyles';

type Segment = { label: string; events: { firebase: string; clevertap?: string } };

const { newArrivals, launchingSoon, allPoints, onTheWay } = stringConstants;
const firstOpened = { firebase: eventName.wtw_new_arrivals_open, clevertap: eventName.wtw_new_arrivals_open };

/** Tabs of each switcher, with the analytics events that a tap logs. */
const switchers: Record<'newPage' | 'coins', Segment[]> = {
  newPage: [
    { label: newArrivals, events: firstOpened },
    {
      label: launchingSoon,
      events: { firebase: eventName.wtw_dropping_soon_open, clevertap: eventName.wtw_dropping_soon_open },
    },
  ],
  coins: [
    { label: allPoints, events: firstOpened },
    { label: onTheWay, events: { firebase: eventName.coin_history_page_view_coins_on_the_way } },
  ],
};

type HeaderSwitcherProps = {
  pages: keyof typeof switchers;
  isFirstActive: boolean;
  onSelect?: (label: string) => void;
};

/** Controlled pair of header tabs; the active one is underlined. */
export function HeaderSwitcher({ pages, isFirstActive, onSelect }: HeaderSwitcherProps) {
  const styles = NavHeaderStyles(usePalette());
  return (
    <View style={styles.switcher} accessibilityRole="tablist">
      {switchers[pages].map(({ label, events }, index) => {
        const isActive = (index === 0) === isFirstActive;
        return (
          <Touchable
            key={label}
            accessibilityRole="tab"
            aria-selected={isActive}
            style={styles.segment}
            onPress={() => {
              if (events.clevertap) addClevertapEvent(events.clevertap, {});
              addFirebaseEvent(events.firebase);
              onSelect?.(label);
            }}
          >
            <Text
              isTight
              variant="textBold14"
              style={[styles.segmentTitle, isActive ? styles.activeTitle : styles.inactiveTitle]}
            >
              {label}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}
