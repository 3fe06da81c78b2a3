/*
 * Shows how the bag will be delivered and lets the shopper choose between quick and free delivery.
 * `useShippingInfo` supplies the shipments or the failure, `useQuickChoice` keeps the choice in
 * the store, and the cards draw both. A tap on a package's picture puts its items into local
 * state, which opens the sheet. The footer gets `prepareOrder` as its check before an order.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { useOnReturn, useOnShown } from '#/core/hooks/useOnReturn';
import { useAppStore, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { setIsQuickComSelected } from '#/features/cart/cartSlice';
import { StockNotice } from '#/features/cart/components/StockNotice';
import { renewPurchase } from '#/features/cart/refreshPurchase';
import { canAllGoStandard } from '#/features/cart/stock';
import { CartFooter } from '#/features/checkout/components/CartFooter';
import type { ShippingItem } from '#/features/checkout/types';
import type { OrderPress } from '#/features/checkout/useOrderPress';
import { QuickInfoModalContent } from '#/features/delivery/components/QuickInfoModal';
import { showAlert } from '#/platform/showAlert';
import { LoadFailed, NavHeader, SvgIcon, Text } from '#/ui';
import { PackageSheet } from '../components/PackageSheet';
import { ShippingCard } from '../components/ShippingCard';
import { ShippingStyles } from '../components/ShippingStyles';
import { shipmentCount } from '../shipments';
import { useQuickChoice } from '../useQuickChoice';
import { useShippingInfo } from '../useShippingInfo';

const notLoaded = 'Could not load the delivery options.';

/** The step between address and payment for a bag with quick-delivery lines. */
export function ShippingPage() {
  const palette = usePalette();
  const styles = ShippingStyles(palette);
  const store = useAppStore();
  const { loading, shipments, hasFailed, retry, isForBag, loadAgain } = useShippingInfo();
  const handleQuickComSelect = useQuickChoice(shipments);
  const [sheetItems, setSheetItems] = useState<ShippingItem[]>();

  useOnShown(() => void renewPurchase(store));
  // The promised times age, even if the bag stays the same.
  useOnReturn(() => void loadAgain());

  /**
   * Without shipments their request is repeated first, since a fee may come with them. If it fails again, goods that
   * standard delivery can bring go free.
   */
  async function prepareOrder({ goesOn }: OrderPress) {
    // Compares the bag in the store now with the one this render was made for. If they differ, a
    // new request starts by itself and this press is given up.
    if (!isForBag()) return false;
    if (!hasFailed) return true;
    // Success here means that shipments have only just arrived, perhaps with a fee the shopper has
    // not seen, so the press ends and they can look first. `goesOn` is asked after the wait, not
    // before it, because its answer may change meanwhile.
    if ((await loadAgain()) || !goesOn()) return false;
    if (canAllGoStandard(store.getState())) {
      // `null` is also what `useQuickChoice` stores when there is no quick shipment, so no earlier
      // quick choice is left in the order.
      store.dispatch(setIsQuickComSelected(null));
      return true;
    }
    showAlert(notLoaded, 'Please check your connection and try again.');
    return false;
  }

  // The spinner replaces the content when the bag or place changes, or when `retry` clears the
  // result. `loadAgain` clears nothing, so the cards stay visible while it runs.
  function body() {
    if (loading) {
      return (
        <View style={[styles.screen, styles.loading]}>
          <ActivityIndicator size="large" color="#999" />
          <Text variant="textLight14">Loading...</Text>
        </View>
      );
    }
    // All quick deliveries count as one: with two standard shipments that makes 3. Lines that
    // cannot be shipped are not counted, and without shipments the 0 hides the strip.
    const count = shipments ? shipmentCount(shipments) : 0;
    return (
      <ScrollView>
        {count > 1 && (
          <View style={styles.strip}>
            <SvgIcon
              name={svgIconsName.DeliverySvg}
              width={s(24)}
              height={s(24)}
              primaryColor={palette.primaryText}
            />
            <View style={styles.grow}>
              <Text variant="textBold12">Expect multiple shipments for this order</Text>
              <Text variant="textLight12">{`Your items will be delivered in ${count} shipments`}</Text>
            </View>
          </View>
        )}
        {shipments && (
          <ShippingCard shipments={shipments} onSelect={handleQuickComSelect} onImageClick={setSheetItems} />
        )}
        {hasFailed && <LoadFailed message={notLoaded} onRetry={retry} />}
        <View style={styles.info}>
          <Text variant="textBold14" accessibilityRole="header" style={styles.centred}>
            About QUICK orders
          </Text>
          <QuickInfoModalContent />
        </View>
      </ScrollView>
    );
  }

  return (
    <View style={styles.screen}>
      <NavHeader headerTitle="SHIPPING" headerRight={false} />
      {body()}
      {!loading && <StockNotice />}
      {/* Hidden, not unmounted: it may be starting an order. */}
      <View style={loading && styles.hidden}>
        <CartFooter
          fromShipping
          unavailable={shipments?.unavailable.flat()}
          prepare={prepareOrder}
          onRefused={loadAgain}
        />
      </View>
      <PackageSheet items={sheetItems} close={() => setSheetItems(undefined)} />
    </View>
  );
}
