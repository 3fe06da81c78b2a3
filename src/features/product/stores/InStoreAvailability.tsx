/*
 * Shows a bottom sheet with the stores that have a product, filtered by typed text and by stock.
 * Opening it calls request from useStores, and the resulting entry feeds both the header and the
 * list. The filters are state of the sheet, so the header only reports changes, and findStores
 * works out the rows again from them. When no row is left, NoStores picks between a spinner, an
 * error, a message and nothing.
 */
import { useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, FlatList } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { AnimatedBottomSheet, LoadFailed, Text, TextButton } from '#/ui';
import type { InStoreEntry } from '../pdpSlice';
import type { ProductId } from '../types';
import { findStores, hasAnyAvailableSize, storeText } from './findStores';
import { InStoreAvailabilityStyles } from './InStoreAvailabilityStyles';
import { StoreCard } from './StoreCard';
import { StoresHeader } from './StoresHeader';
import { useStores } from './useStores';

type InStoreAvailabilityProps = { isOpen: boolean; onClose: () => void; productId: ProductId };

/** Which stores have the product, in which sizes, and how to get there. */
export function InStoreAvailability({ isOpen, onClose, productId }: InStoreAvailabilityProps) {
  const palette = usePalette();
  const styles = InStoreAvailabilityStyles(palette);
  const { entry, pincode, request } = useStores(productId);
  // A closed sheet asks for nothing. Each opening calls request, and so does a new request
  // function while the sheet is open.
  useEffect(() => {
    if (isOpen) request();
  }, [isOpen, request]);

  // Both filters live above the list header, so they outlast a reload of the stores.
  const [typed, setTyped] = useState('');
  const [onlyInStock, setOnlyInStock] = useState(false);
  // Rows are empty while an entry loads, so stores of an earlier answer are not shown under a new
  // search.
  const stores = useMemo(
    () => (entry && !entry.loading ? findStores(entry.stores, typed, onlyInStock) : []),
    [entry, typed, onlyInStock],
  );

  return (
    <AnimatedBottomSheet
      isOpen={isOpen}
      backdropOnPress={onClose}
      height={vs(550)}
      needKeyboardHeight={false}
      needHeightTransition={false}
    >
      <FlatList
        data={stores}
        keyExtractor={({ id, name }, index) => String(id ?? `${name} ${index}`)}
        renderItem={({ item }) => <StoreCard store={item} />}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <StoresHeader
            productId={productId}
            entry={entry}
            pincode={pincode}
            typed={typed}
            onType={setTyped}
            onlyInStock={onlyInStock}
            onToggle={() => {
              // onlyInStock still holds the value from before the press, so the event is sent when
              // the filter goes on, not off.
              if (!onlyInStock) addFirebaseEvent(eventName.pdp_fis_enable_in_stock_stores);
              setOnlyInStock(!onlyInStock);
            }}
          />
        }
        ListEmptyComponent={<NoStores entry={entry} onRetry={request} />}
      />
      <TextButton
        title="Close"
        uppercase
        variant="contained"
        color={palette.primaryTabIcon}
        textColor={palette.buttonTitle}
        onPress={onClose}
        style={styles.closeButton}
      />
    </AnimatedBottomSheet>
  );
}

/** Shown in place of an empty store list. */
function NoStores({ entry, onRetry }: { entry?: InStoreEntry; onRetry: () => void }) {
  const palette = usePalette();
  const styles = InStoreAvailabilityStyles(palette);
  // Loading is checked before the error, so a retry shows the spinner rather than the last
  // failure.
  if (!entry || entry.loading) {
    return (
      <ActivityIndicator
        size="large"
        color={palette.tertiaryColor}
        accessibilityLabel="Looking for stores"
        style={styles.message}
      />
    );
  }
  if (entry.error) {
    return <LoadFailed message="Unable to fetch store availability. Please try again." onRetry={onRetry} />;
  }
  // This looks at the unfiltered stores: if one of them has a size, an empty list is due to the
  // filters.
  const isSoldSomewhere = entry.stores.some(hasAnyAvailableSize);
  // With stores but no sizes anywhere, the header already shows the online-exclusive text, and a
  // second copy here would repeat it.
  if (entry.stores.length && !isSoldSomewhere) return null;
  // What remains is a filter without matches, or an answer with no stores at all. The latter gets
  // the default text, as no entry is passed to storeText.
  return (
    <Text variant="textRegular14" style={[styles.message, styles.centred]}>
      {isSoldSomewhere
        ? 'No stores found matching your search'
        : storeText('modal_message_online_exclusive_style')}
    </Text>
  );
}
