import { useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { StockNotice } from '#/features/cart/components/StockNotice';
import { CartFooter } from '#/features/checkout/components/CartFooter';
import type { ShippingItem } from '#/features/checkout/types';
import { QuickInfoModalContent } from '#/features/delivery/components/QuickInfoModal';
import { LoadFailed, NavHeader, SvgIcon, Text } from '#/ui';
import { PackageSheet } from '../components/PackageSheet';
import { ShippingCard } from '../components/ShippingCard';
import { ShippingStyles } from '../components/ShippingStyles';
import { shipmentCount } from '../shipments';
import { useQuickChoice } from '../useQuickChoice';
import { useShippingInfo } from '../useShippingInfo';

/** The step between address and payment for a bag with quick-delivery lines. */
export function ShippingPage() {
  const palette = usePalette();
  const styles = ShippingStyles(palette);
  const { loading, shipments, hasFailed, retry } = useShippingInfo();
  const handleQuickComSelect = useQuickChoice(shipments);
  const [sheetItems, setSheetItems] = useState<ShippingItem[]>();

  const header = <NavHeader headerTitle="SHIPPING" headerRight={false} />;
  if (loading) {
    return (
      <View style={styles.screen}>
        {header}
        <View style={[styles.screen, styles.loading]}>
          <ActivityIndicator size="large" color="#999" />
          <Text variant="textLight14">Loading...</Text>
        </View>
      </View>
    );
  }

  const count = shipments ? shipmentCount(shipments) : 0;
  return (
    <View style={styles.screen}>
      {header}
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
        {hasFailed && <LoadFailed message="Could not load the delivery options." onRetry={retry} />}
        <View style={styles.info}>
          <Text variant="textBold14" accessibilityRole="header" style={styles.centred}>
            About QUICK orders
          </Text>
          <QuickInfoModalContent />
        </View>
      </ScrollView>
      <StockNotice />
      <CartFooter fromShipping disableTap={!!shipments?.unavailable.length} />
      <PackageSheet items={sheetItems} close={() => setSheetItems(undefined)} />
    </View>
  );
}
