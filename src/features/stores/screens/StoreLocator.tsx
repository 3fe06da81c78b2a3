import { useEffect, useLayoutEffect, useState } from 'react';
import { Keyboard, Pressable, ScrollView, View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { getCities } from '#/core/utils/places';
import { stringConstants } from '#/core/vocabulary';
import {
  AnimatedBottomSheet,
  CollapsibleGroup,
  ErrorScreen,
  errorScreenTypes,
  NavHeader,
  Text,
  Touchable,
} from '#/ui';
import { StateStores } from '../components/StateStores';
import { StoreLocatorShimmer } from '../components/StoreLocatorShimmer';
import { StoreSearchBar } from '../components/StoreSearchBar';
import { storeLocatorPageStyles } from '../components/storeLocatorPageStyles';
import { searchStores } from '../searchStores';
import { fetchStores } from '../storeLocatorSlice';

function Heading({ stores, cities }: { stores: number; cities: number }) {
  const styles = storeLocatorPageStyles(usePalette());
  const count = (amount: number, noun: string) => (
    <Text variant="textBold16" style={styles.count}>
      {`${amount}\u00a0${noun}`}
    </Text>
  );
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.top}>
      <View style={styles.heading}>
        <Text variant="textBold16" style={styles.centred}>
          Spreading style across {count(stores, 'stores')} in {count(cities, 'cities')}. Find a QUELTO Store
          near you
        </Text>
      </View>
    </Pressable>
  );
}

/** The retailer's stores by state and city. */
export function StoreLocator() {
  const styles = storeLocatorPageStyles(usePalette());
  const dispatch = useAppDispatch();
  const { loading, hasFailed, allStores, totalCount } = useAppSelector((state) => state.storeLocator);
  const [text, setText] = useState('');
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { sections, cities, pickedState } = searchStores(allStores, text);

  // Before the first paint, which would otherwise read "0 stores".
  useLayoutEffect(() => {
    dispatch(fetchStores());
  }, [dispatch]);
  useEffect(() => {
    addFirebaseScreen(screenName.Stores);
  }, []);

  function pickCity(city: string) {
    setText(city);
    setSheetOpen(false);
  }

  function renderBody() {
    if (loading) return <StoreLocatorShimmer />;
    if (hasFailed && !allStores.length) {
      return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={() => dispatch(fetchStores())} />;
    }
    return (
      <>
        <Heading stores={totalCount} cities={getCities(allStores).length} />
        <StoreSearchBar text={text} onChangeText={setText} onOpenCities={() => setSheetOpen(true)} />
        {!sections.length && !!text.trim() && (
          <Text variant="textRegular14" accessibilityLiveRegion="polite" style={[styles.top, styles.centred]}>
            No stores found matching your search
          </Text>
        )}
        <CollapsibleGroup
          // A new key closes what the shopper had opened and opens the picked state.
          key={`${pickedState} ${sections.length}`}
          data={sections}
          titleKey="state"
          accordion
          titleVariant="textRegular14"
          expandedTitleVariant="textBold14"
          expandByDefault
          getExpandedByDefault={({ state }) => state === pickedState}
          displayCount
          getCount={({ stores }) => stores.length}
          containerStyle={styles.fill}
        >
          {({ stores }) => <StateStores stores={stores} />}
        </CollapsibleGroup>
      </>
    );
  }

  return (
    <View style={styles.page}>
      <NavHeader headerTitle={stringConstants.allStores} headerRight={false} />
      {renderBody()}
      <AnimatedBottomSheet isOpen={isSheetOpen} backdropOnPress={() => setSheetOpen(false)} height={vs(500)}>
        <ScrollView>
          {cities.map((city) => (
            <Touchable key={city} onPress={() => pickCity(city)} style={styles.row}>
              <Text variant="textRegular14">{city}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </AnimatedBottomSheet>
    </View>
  );
}
