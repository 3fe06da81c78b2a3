/*
 * Lets the shopper search for a place in a bottom sheet and passes the picked one on with its
 * coordinates and details. Typing feeds `usePlaceSearch`, whose results are listed; a tap on a
 * result fetches its details, and success records the search, closes the sheet and calls
 * `onResultPress`. The search and the pick have separate statuses, so a failed pick leaves the
 * results in place for another tap. A counter shared by picking, editing and closing decides
 * whether a late reply still counts.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, ScrollView, TextInput, View } from 'react-native';
import { useKeyboard } from '#/core/hooks/useKeyboard';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { screenHeight, svgIconsName } from '#/core/vocabulary';
import { logFailure } from '#/net';
import { AnimatedBottomSheet, LoadFailed, SvgIcon, Text, Touchable } from '#/ui';
import { NewAddressApi } from '../NewAddressApi';
import { addRecentSearch } from '../searchAddressSlice';
import type { PlaceDetails, PlaceResult } from '../types';
import { minQueryLength, usePlaceSearch } from '../usePlaceSearch';
import { newAddressPageStyles } from './newAddressPageStyles';

type SearchModalProps = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Called after `onClose`, with the name from the tapped result laid over the fetched details.
   */
  onResultPress: (place: PlaceDetails & { name: string }) => void;
};

export function SearchModal({ isOpen, onClose, onResultPress }: SearchModalProps) {
  const palette = usePalette();
  const styles = newAddressPageStyles(palette);
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const recentSearches = useAppSelector((state) => state.searchAddress.recentSearches);
  const keyboardHeight = useKeyboard();
  // `searchNow` gets a term when a recent search is tapped, and none when the typed text is
  // submitted or a failed search is retried.
  const { text, setText, searchNow, status, results } = usePlaceSearch();
  const [pickStatus, setPickStatus] = useState<'idle' | 'loading' | 'failed'>('idle');
  /** Raised by each pick, edit and close; the details of an earlier pick are dropped. */
  const picks = useRef(0);

  // Not `autoFocus`: a browser would scroll the page to the input while the sheet is still below it.
  const input = useRef<TextInput>(null);
  useTimeout(() => input.current?.focus(), 250, isOpen);

  // Editing the text makes any pick under way obsolete, so its reply is dropped and its spinner or
  // error is cleared at once.
  function changeText(next: string) {
    picks.current += 1;
    setPickStatus('idle');
    setText(next);
  }

  // Clearing through `changeText` also raises the counter, so details that arrive after the sheet
  // was dismissed cannot move the map. The sheet then opens with an empty field next time.
  function close() {
    changeText('');
    Keyboard.dismiss();
    onClose();
  }

  async function pick({ place_id, name }: PlaceResult) {
    // The turn is this pick's ticket. If a first tap gets 1 and a second tap gets 2 before the
    // first reply, that reply finds 1 against 2 and is ignored.
    const turn = ++picks.current;
    setPickStatus('loading');
    try {
      const place = await NewAddressApi.placeDetails(place_id, token);
      if (turn !== picks.current) return;
      // `text` is the value from the render in which the row was tapped, so clearing the field in
      // `close` does not affect what is recorded.
      dispatch(addRecentSearch(text));
      close();
      onResultPress({ ...place, name });
    } catch (error) {
      logFailure('place details', error);
      // Every failure is logged, but only the latest pick may show the error. If `onResultPress`
      // throws, the error also lands here; `close` has raised the counter by then, so it is just
      // logged.
      if (turn === picks.current) setPickStatus('failed');
    }
  }

  const heading = (title: string) => (
    <Text variant="title3" accessibilityRole="header" style={styles.sheetNote}>
      {title}
    </Text>
  );
  const searchIcon = (size: number) => (
    <SvgIcon
      name={svgIconsName.SearchSvg}
      width={s(size)}
      height={s(size)}
      primaryColor={palette.primaryText}
    />
  );

  // The sheet takes 0.9 of the screen, or at most 0.6 with the keyboard open, and its height plus
  // the keyboard stays within 0.92. On a screen of 800 with a keyboard of 300, that is the smaller
  // of 480 and 436, so 436. The scroll view handles taps while the keyboard is open, so the first
  // tap on a row picks it instead of merely closing the keyboard.
  return (
    <AnimatedBottomSheet
      isOpen={isOpen}
      backdropOnPress={close}
      height={Math.min(screenHeight * (keyboardHeight ? 0.6 : 0.9), screenHeight * 0.92 - keyboardHeight)}
      needKeyboardHeight={false}
      needHeightTransition={false}
    >
      <View style={[styles.searchBox, styles.sheetBar]}>
        {searchIcon(20)}
        <TextInput
          ref={input}
          accessibilityLabel="Search for Delivery area"
          placeholder="Search for Delivery area"
          placeholderTextColor={palette.grey}
          returnKeyType="search"
          autoCorrect={false}
          maxLength={100}
          value={text}
          onChangeText={changeText}
          onSubmitEditing={() => searchNow()}
          style={styles.sheetInput}
        />
        {(status === 'loading' || pickStatus === 'loading') && (
          <ActivityIndicator color={palette.primaryText} />
        )}
      </View>
      {pickStatus === 'failed' && (
        <Text
          variant="textRegular13"
          role="alert"
          style={[styles.sheetNote, { color: palette.tertiaryColor }]}
        >
          Could not open this place. Tap it to try again.
        </Text>
      )}
      <ScrollView keyboardShouldPersistTaps="handled">
        {!text && recentSearches.length > 0 && heading('Recent Searches')}
        {!text &&
          recentSearches.map((recent) => (
            <Touchable
              key={recent}
              onPress={() => {
                // With the keyboard gone the sheet returns to its full height, which leaves more
                // room for the results.
                Keyboard.dismiss();
                searchNow(recent);
              }}
              style={styles.result}
            >
              {searchIcon(16)}
              <Text variant="textLight14">{recent}</Text>
            </Touchable>
          ))}
        {!!text && text.trim().length < minQueryLength && (
          <Text
            variant="textLight12"
            style={styles.sheetNote}
          >{`Type at least ${minQueryLength} characters to search`}</Text>
        )}
        {results.length > 0 && heading('Search Results')}
        {results.map((place) => (
          <Touchable key={place.place_id} onPress={() => pick(place)} style={styles.result}>
            <SvgIcon name={svgIconsName.LocationSvg} width={s(20)} height={s(20)} />
            <View style={styles.fill}>
              <Text variant="textMedium14">{place.name}</Text>
              <Text variant="textLight12" style={styles.quiet}>
                {place.address}
              </Text>
            </View>
          </Touchable>
        ))}
        {status === 'done' && !results.length && (
          <View style={styles.noResults}>
            {searchIcon(48)}
            <Text variant="title3">No results found</Text>
            <Text variant="textLight12">Try searching with different keywords</Text>
          </View>
        )}
        {status === 'failed' && (
          <LoadFailed
            message="Could not search for places. Check your connection."
            onRetry={() => searchNow()}
          />
        )}
      </ScrollView>
    </AnimatedBottomSheet>
  );
}
