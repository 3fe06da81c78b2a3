import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { getCities } from '#/core/utils/places';
import { svgIconsName } from '#/core/vocabulary';
import type { IconName } from '#/icons';
import { openAddress } from '#/platform/openAddress';
import { showAlert } from '#/platform/showAlert';
import { ServerText, SvgIcon, Text, Touchable } from '#/ui';
import type { StoreFacility } from '../types';
import { storeLocatorPageStyles } from './storeLocatorPageStyles';

type StoreLinkProps = {
  icon: IconName;
  title: string;
  label: string;
  url: string;
  /** What the shopper can do when no app opens the link. */
  fallback: string;
};

function StoreLink({ icon, title, label, url, fallback }: StoreLinkProps) {
  const palette = usePalette();
  const styles = storeLocatorPageStyles(palette);
  async function open() {
    if (!(await openAddress(url))) showAlert('That did not open', fallback);
  }
  return (
    <Touchable role="link" accessibilityLabel={label} onPress={open} style={styles.link}>
      <SvgIcon name={icon} width={s(16)} height={s(16)} primaryColor={palette.primaryText} />
      <Text variant="textRegular12" style={styles.linkText}>
        {title}
      </Text>
    </Touchable>
  );
}

function StoreCard({ name, address, poc, maps_link }: StoreFacility) {
  const styles = storeLocatorPageStyles(usePalette());
  const phone = `+91 ${poc?.phone?.slice(-10)}`;
  return (
    <View style={styles.card}>
      <ServerText html={name} variant="textMedium14" />
      <ServerText html={address} variant="textLight12" />
      <View style={styles.links}>
        {!!poc?.phone && (
          <StoreLink
            icon={svgIconsName.PhoneSvg}
            title={phone}
            label={`Call ${name}, ${phone}`}
            url={`tel:${poc.phone}`}
            fallback={`Dial ${phone} to reach the store.`}
          />
        )}
        {!!maps_link && (
          <StoreLink
            icon={svgIconsName.LocationSvg}
            title="Get Directions"
            label={`Get Directions to ${name}`}
            url={maps_link}
            fallback="Search for the store's address in your maps app."
          />
        )}
      </View>
    </View>
  );
}

/** The stores of one state, by city. */
export function StateStores({ stores }: { stores: StoreFacility[] }) {
  const styles = storeLocatorPageStyles(usePalette());
  return (
    <View style={styles.cities}>
      {getCities(stores).map((city) => (
        <View key={city} style={styles.city}>
          <Text variant="textBold12" uppercase accessibilityRole="header" style={styles.centred}>
            {city}
          </Text>
          {stores
            .filter((store) => store.city === city)
            .map((store) => (
              <StoreCard key={store.id} {...store} />
            ))}
        </View>
      ))}
    </View>
  );
}
