/*
 * Forms the top of the store list: the number of near stores, the search field, the product and
 * the stock checkbox. It keeps no state; typed text and the checkbox value come in as props and
 * changes go back through callbacks. The count and the online-exclusive note wait for a loaded
 * entry, while the search field and checkbox are there from the start. The product itself is read
 * from the app store by its id.
 */
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { svgIconsName } from '#/core/vocabulary';
import { Image, SvgIcon, Text, TextInput, Touchable } from '#/ui';
import { ProductPrice } from '../components/ProductPrice';
import type { InStoreEntry } from '../pdpSlice';
import type { ProductId } from '../types';
import { cutoffOf, hasAnyAvailableSize, nearStores, storeText } from './findStores';
import { InStoreAvailabilityStyles } from './InStoreAvailabilityStyles';

type StoresHeaderProps = {
  productId: ProductId;
  /**
   * Undefined until there is an entry for this product and place.
   */
  entry?: InStoreEntry;
  /**
   * Used for display in the count line only; the search does not depend on it here.
   */
  pincode?: string;
  typed: string;
  onType: (text: string) => void;
  onlyInStock: boolean;
  /**
   * Carries no value, so the parent works out the new state from its own.
   */
  onToggle: () => void;
};

/** Nearby store count, product summary and list filters. */
export function StoresHeader({
  productId,
  entry,
  pincode = '',
  typed,
  onType,
  onlyInStock,
  onToggle,
}: StoresHeaderProps) {
  const palette = usePalette();
  const styles = InStoreAvailabilityStyles(palette);
  const isAnswered = !!entry && !entry.loading;
  // True when there are stores but not one has a size. An empty store list does not count, as the
  // list's own placeholder covers that case.
  const isOnlineOnly = isAnswered && entry.stores.length > 0 && !entry.stores.some(hasAnyAvailableSize);
  // A failed entry shows no count, since "No stores found" would pass a failure off as an answer.
  return (
    <View style={styles.header}>
      {isAnswered && !entry.error && <NearStores entry={entry} pincode={pincode} />}
      <View>
        <TextInput
          label="Search by city, address or pincode"
          needAnimation={false}
          value={typed}
          onChangeValue={onType}
          handleOnFocus={() => addFirebaseEvent(eventName.pdp_fis_search)}
          containerStyle={styles.field}
        />
        <View pointerEvents="none" style={styles.searchIcon}>
          <SvgIcon
            name={svgIconsName.SearchSvg}
            height={vs(18)}
            width={s(18)}
            primaryColor={palette.primaryText}
          />
        </View>
      </View>
      <ProductRow productId={productId} />
      <Touchable
        accessibilityRole="checkbox"
        aria-checked={onlyInStock}
        onPress={onToggle}
        style={styles.toggle}
      >
        <SvgIcon
          name={onlyInStock ? svgIconsName.CheckedBoxSvg : svgIconsName.UnCheckedBoxSvg}
          primaryColor={palette.primaryText}
        />
        <Text variant="textRegular12">{storeText('show_available_stores_cta', entry)}</Text>
      </Touchable>
      {isOnlineOnly && (
        <Text variant="textRegular14" style={styles.centred}>
          {storeText('modal_message_online_exclusive_style', entry)}
        </Text>
      )}
    </View>
  );
}

function NearStores({ entry, pincode }: { entry: InStoreEntry; pincode: string }) {
  const styles = InStoreAvailabilityStyles(usePalette());
  // Counts the stores in range before search and stock filters, so it stays the same while the
  // shopper types.
  const count = nearStores(entry).length;
  // The default for this text is empty, so without one from the response the sentence with the
  // actual cutoff is used, such as "No stores found within 50kms".
  if (!count) {
    return (
      <Text variant="textBold14" style={styles.centred}>
        {storeText('modal_header_no_store_within_range_fallback', entry) ||
          `No stores found within ${cutoffOf(entry)}kms`}
      </Text>
    );
  }
  return (
    <Text variant="textBold14" style={styles.centred}>
      <Text variant="textBold14" style={styles.accent}>
        {count} {count === 1 ? 'store' : 'stores'}
      </Text>
      {' found near pincode '}
      <Text variant="textBold14" style={styles.link}>
        {pincode}
      </Text>
    </Text>
  );
}

/**
 * Reads details that the product page has already loaded and requests nothing itself.
 */
function ProductRow({ productId }: { productId: ProductId }) {
  const styles = InStoreAvailabilityStyles(usePalette());
  const entry = useAppSelector((state) => state.pdp.productDetailsList[productId]);
  // Until the details have loaded the row is left out, and the rest of the header works without
  // it.
  if (entry?.status !== 'success') return null;
  const { title, preview_image, images } = entry.details;
  // An empty preview_image also falls through to the first image. With neither, a plain box keeps
  // the place, so the text stays in line.
  const picture = preview_image || images?.[0];
  return (
    <View style={styles.product}>
      {picture ? (
        <Image uri={withQuality(picture, 50)} height={120} width={90} resizeMode="cover" isProduct />
      ) : (
        <View style={styles.noPicture} />
      )}
      <View style={styles.productText}>
        <Text variant="textMedium14">{title}</Text>
        <ProductPrice productDetails={entry.details} />
      </View>
    </View>
  );
}
