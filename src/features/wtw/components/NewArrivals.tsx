/*
 * Shows the newest products by wrapping the general listing page with a fixed sort and filter, and
 * puts a count line under the given header. The listing is remounted, and so starts over, when the
 * shopper switches store or arrives from one of the two main tabs.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { PLP } from '#/features/listing/screens/PLP';
import { Text } from '#/ui';
import { NewArrivalsStyles } from './NewArrivalsStyles';

const newest = { sort_by: 'published_at', sort_order: 'desc', published_at: '14' };
/**
 * Keeps the order and the filter of `newest` and narrows them to one style.
 */
const newestInPlusStore = { ...newest, style: 'Quelto Plus' };

/** Counts how often the shopper has come here from the home tab or the shop tab. */
function useArrivals() {
  const previousTab = useAppSelector((state) => state.global.previousTab);
  const [count, setCount] = useState(0);
  // A ref, because noting the first run must not cause another render.
  const isOpen = useRef(false);
  useEffect(() => {
    // The first visit loads the list anyway.
    if (isOpen.current && ['HomeStack', 'ShopStack'].includes(previousTab)) setCount((last) => last + 1);
    isOpen.current = true;
  }, [previousTab]);
  return count;
}

/** New arrivals, newest first, below their count. */
export function NewArrivals({ header }: { header: ReactNode }) {
  const styles = NewArrivalsStyles(usePalette());
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const text = useAppSelector((state) => state.wtw.newArrivalsText);
  const count = useAppSelector((state) => state.wtw.newArrivalsCount);
  const arrivals = useArrivals();
  // A changed key makes React discard the listing and its state. Arriving from the home tab turns
  // 'false 0' into 'false 1'; switching to the plus store then gives 'true 1'. Arrivals from other
  // tabs leave the key, and with it the scroll position, alone.
  return (
    <PLP
      key={`${isPlusStore} ${arrivals}`}
      category="product_type"
      value="new"
      title={stringConstants.newArrivals}
      filters={isPlusStore ? newestInPlusStore : newest}
      isNewArrivals
      header={
        <>
          {header}
          <View style={styles.line}>
            <Text isTight variant="textLight12" numberOfLines={1} adjustsFontSizeToFit>
              {count ? `${count} ` : ''}
              {text}
            </Text>
          </View>
        </>
      }
    />
  );
}
