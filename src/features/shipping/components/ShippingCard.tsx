/*
 * Draws the bag's shipments with one shared frame: a picture of the first item, which hands the
 * package's whole item list to `onImageClick`, beside either delivery options or the sold-out
 * text. The fee and the choice are read from the store, while a tap on an option only calls
 * `onSelect`, so the radio moves once the store has changed.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { selectQuickComFee } from '#/features/cart/prices';
import type { ShippingItem } from '#/features/checkout/types';
import { Image, SvgIcon, Text, Touchable } from '#/ui';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { freePromise, quickPromise, type Shipments, shipmentCount } from '../shipments';
import { useLineOf } from '../useLineOf';
import { packageImage, ShippingCardStyles } from './ShippingCardStyles';

type OptionProps = {
  /** Rupees; absent for standard delivery. */
  fee?: number;
  promise: string;
  isOn: boolean;
  /**
   * Left out for a standard shipment, whose single option is shown as chosen and has nothing to
   * switch.
   */
  onPress?: () => void;
};

/**
 * The wording depends on `fee` being undefined, not falsy, so a fee of 0 reads "Pay ₹0" and not
 * "Free".
 */
function DeliveryOption({ fee, promise, isOn, onPress }: OptionProps) {
  const palette = usePalette();
  const styles = ShippingCardStyles(palette);
  return (
    <Touchable
      role="radio"
      aria-checked={isOn}
      onPress={onPress}
      style={[styles.option, isOn && styles.chosen]}
    >
      <Text variant="textLight12" style={styles.grow}>
        {fee !== undefined && 'Pay '}
        <Text variant="textBold12">{fee === undefined ? 'Free' : `₹${fee}`}</Text> {promise}
      </Text>
      <SvgIcon
        name={isOn ? svgIconsName.CheckedRadioSvg : svgIconsName.UnCheckedRadioSvg}
        width={32}
        height={32}
        primaryColor={isOn ? palette.primaryText : palette.grey}
      />
    </Touchable>
  );
}

type PackageProps = {
  title?: string;
  items: ShippingItem[];
  /** Precedes the number of items on the image. */
  countPrefix?: string;
  onImageClick: (items: ShippingItem[]) => void;
  children: ReactNode;
};

/**
 * With three items the name row says "+ 2 more", as the first is named, while the picture counts
 * them all: "+3", or "3" with an empty prefix.
 */
function Package({ title, items, countPrefix = '+', onImageClick, children }: PackageProps) {
  const styles = ShippingCardStyles(usePalette());
  // `items` needs at least one entry, since the lookup destructures it. `readGroup` drops
  // facilities without items and `separateByDeliveryType` drops empty lists. `first` is undefined
  // if the bag lacks that variant, hence the optional chaining below.
  const first = useLineOf()(items[0]);
  return (
    <View style={styles.card}>
      {!!title && (
        <Text variant="title3" accessibilityRole="header">
          {title}
        </Text>
      )}
      <View style={styles.names}>
        <Text variant="textLight12" numberOfLines={1} style={styles.name}>
          {first?.title}
        </Text>
        {items.length > 1 && <Text variant="textBold12">{`+ ${items.length - 1} more`}</Text>}
      </View>
      <View style={styles.body}>
        <Touchable
          accessibilityLabel={`Show the items of ${title ?? 'this package'}`}
          onPress={() => onImageClick(items)}
        >
          <Image uri={first?.preview_image} {...packageImage} resizeMode="cover" isProduct />
          {items.length > 1 && (
            <View style={styles.overlay}>
              <Text variant="textBold16" style={styles.count}>{`${countPrefix}${items.length}`}</Text>
            </View>
          )}
        </Touchable>
        <View style={styles.options}>{children}</View>
      </View>
    </View>
  );
}

type Props = {
  shipments: Shipments;
  /** An option of the quick shipment was tapped. */
  onSelect: (isQuick: boolean) => void;
  onImageClick: PackageProps['onImageClick'];
};

/** One card for each shipment, then the lines that cannot be shipped. */
export function ShippingCard({ shipments, onSelect, onImageClick }: Props) {
  const styles = ShippingCardStyles(usePalette());
  const fee = useAppSelector(selectQuickComFee);
  const isQuick = useAppSelector((state) => !!state.cart.isQuickComSelected);
  const { quick, offersFree, standard, unavailable } = shipments;
  // The fee of the last commit, kept in a ref because changing it needs no render of its own.
  const shownFee = useRef(fee);
  // A layout effect runs before the new fee is painted, so the shield is requested before the
  // shopper can see the change. On mount both values are equal and nothing is shielded.
  useLayoutEffect(() => {
    // The tap that comes now was meant for the former fee.
    if (fee !== shownFee.current) shieldSecondTap();
    // Without this update, a fee going from 49 to 59 and back to 49 would not be shielded on the
    // way back.
    shownFee.current = fee;
  }, [fee]);
  // Numbers appear only if there are several shipments: with a quick one and two standard ones,
  // the standard cards are 2 and 3. Groups that cannot be shipped neither count nor get a title.
  const titleOf = (number: number) => (shipmentCount(shipments) > 1 ? `Shipment ${number}` : undefined);

  return (
    <>
      {quick && (
        <Package title={titleOf(1)} items={quick.items} onImageClick={onImageClick}>
          <DeliveryOption
            isOn={isQuick}
            onPress={() => onSelect(true)}
            fee={fee}
            promise={quickPromise(quick.edd)}
          />
          {offersFree && (
            <DeliveryOption
              isOn={!isQuick}
              onPress={() => onSelect(false)}
              promise={freePromise(quick.edd)}
            />
          )}
        </Package>
      )}
      {standard.map(({ facility_code, items, edd }, index) => (
        <Package
          key={facility_code}
          title={titleOf(index + (quick ? 2 : 1))}
          items={items}
          onImageClick={onImageClick}
        >
          <DeliveryOption isOn promise={freePromise(edd)} />
        </Package>
      ))}
      {unavailable.map((items) => (
        <Package key={items[0].variant_id} items={items} countPrefix="" onImageClick={onImageClick}>
          <Text variant="textBold14">
            Product{' '}
            <Text variant="textBold14" style={styles.soldOut}>
              Out Of Stock
            </Text>
          </Text>
          <Text variant="textLight12">{stringConstants.outOfStockDesc}</Text>
        </Package>
      ))}
    </>
  );
}
