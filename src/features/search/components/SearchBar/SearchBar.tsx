/*
 * Lets the shopper search by typing, by voice or by photo. Typed and heard words meet in one
 * `text` state, and both end in `search` from `useSearch`. While `text` is empty, a hint lies in
 * the field: "Listening..." during speech recognition, otherwise the top searches. When it is not
 * editable, the field becomes one large button to the search page, while the voice and photo
 * buttons beside it keep working.
 */
import { useEffect, useMemo, useState } from 'react';
import { type StyleProp, TextInput, View, type ViewStyle } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { getRouteName, navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { canListen } from '#/platform/speech';
import { IconButton } from '#/ui/atoms/IconButton/IconButton';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { useInFrontDeferred } from '#/ui/hooks/useInFront';
import { SocialBanner } from '#/ui/molecules/SocialBanner/SocialBanner';
import { useSearch } from '../../useSearch';
import { ListeningBars } from './ListeningBars';
import { SearchBarStyles } from './SearchBarStyles';
import { useVoiceSearch } from './useVoiceSearch';

export type SearchBarProps = {
  containerStyle?: StyleProp<ViewStyle>;
  /** Color of the border, text and icons. */
  color?: string;
  /** Without it a tap opens the search page, where the shopper types. */
  editable?: boolean;
  /**
   * Has an effect only on an editable bar, as the other form has no text input.
   */
  autoFocus?: boolean;
  /** Query shown until the shopper types another. */
  defaultValue?: string;
  /**
   * The button also needs a device on which `canListen` holds.
   */
  showMicIcon?: boolean;
};

const { Home, PLPSearch, SearchEntryPage } = navigationRoutes;

/**
 * Event by route. On a route without an entry nothing is logged, which is why the values may be
 * undefined.
 */
const voiceEvents: Record<string, string | undefined> = {
  [PLPSearch]: eventName.plp_tap_voice_search,
  [SearchEntryPage]: eventName.search_entry_tap_voice_search,
  [Home]: eventName.home_tap_voice_search,
};
const editEvents: Record<string, string | undefined> = {
  [PLPSearch]: eventName.plp_edit_search,
  [SearchEntryPage]: eventName.search_entry_edit_search,
};

/**
 * Reads the route at the moment of the call, so call it before anything that may navigate.
 */
function logOn(events: typeof voiceEvents) {
  const event = events[getRouteName()];
  if (event) addFirebaseEvent(event);
}

/**
 * Lowers everything but the first letter: "BLUE Jeans" becomes "Blue jeans". Empty text stays
 * empty.
 */
const asSentence = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Placeholder that cycles through the top searches. */
function TopSearchTicker({ color }: { color: string }) {
  const styles = SearchBarStyles(usePalette());
  const keys = useAppSelector((state) => state.search.topSearchedKeys);
  // Kept between renders, so the banner gets a new list only when the top searches change.
  const lines = useMemo(() => keys.map((key) => `Search "${key}"`), [keys]);
  const textStyle = useMemo(() => [styles.hintText, { color }], [styles, color]);
  // With fewer than two searches there is nothing to cycle through, so a plain word stands in,
  // even when one search is known.
  if (lines.length < 2) return <Text style={textStyle}>Search</Text>;
  return (
    <SocialBanner
      data={lines}
      flipDuration={500}
      flipTimer={2000}
      numberOfLines={1}
      containerStyle={styles.ticker}
      textStyle={textStyle}
    />
  );
}

/** Search field with text and voice input. */
export function SearchBar({
  containerStyle,
  color,
  editable = true,
  autoFocus = false,
  defaultValue = '',
  showMicIcon = true,
}: SearchBarProps) {
  const palette = usePalette();
  const styles = SearchBarStyles(palette);
  // One color for the border, text, icons and bars. The palette's search color applies when the
  // caller gives none.
  const ink = color ?? palette.primarySearchColor;
  const showImageSearch = useAppSelector((state) => state.global.showImageSearch);
  const search = useSearch();

  const ownText = asSentence(defaultValue);
  const [text, setText] = useState(ownText);
  const inFront = useInFrontDeferred();
  // Restore the screen's own query when it regains focus.
  useEffect(() => {
    // Also runs when `defaultValue` changes while the screen is in front. Words that were typed
    // but not searched for are dropped when the shopper comes back.
    if (inFront) setText(ownText);
  }, [inFront, ownText]);

  // The callbacks follow a voice search through the field: it is emptied at the start, which makes
  // room for "Listening...", and then shows the words as they are heard.
  const voice = useVoiceSearch({
    onStart: () => setText(''),
    onText: setText,
    // When nothing was heard, the screen's own query returns, as if the microphone had not been
    // touched.
    onNothing: () => setText(ownText),
    // Searches for the words passed in, not for `text`, which in this closure may still be that of
    // an earlier render.
    onSearch: (heard) => search(heard, true),
  });

  const icon = <SvgIcon name={svgIconsName.SearchSvg} primaryColor={ink} height={vs(22)} width={s(22)} />;
  // Hidden from screen readers unless listening, so that they do not read out the changing top
  // searches on top of the field's own label.
  const hint = !text && (
    <View aria-hidden={!voice.isListening} style={styles.hint}>
      {voice.isListening ? (
        <Text style={[styles.hintText, { color: ink }]}>Listening...</Text>
      ) : (
        <TopSearchTicker color={ink} />
      )}
    </View>
  );

  return (
    <View style={[styles.container, { borderColor: ink }, containerStyle]}>
      {editable ? (
        <View style={styles.way}>
          {icon}
          <View style={styles.place}>
            <TextInput
              accessibilityLabel="Search"
              value={text}
              onChangeText={(typed) => {
                // Typing takes over from a voice search, so that search is canceled before the
                // typed words are stored.
                voice.cancel();
                setText(typed);
              }}
              onSubmitEditing={() => {
                // Logged first, because the event depends on the current route and the search may
                // lead to another one.
                logOn(editEvents);
                search(text);
              }}
              editable={!voice.isListening}
              autoFocus={autoFocus}
              autoCapitalize="none"
              autoCorrect={false}
              returnKeyType="search"
              selectionColor={ink}
              style={[styles.field, { color: ink }]}
            />
            {hint}
          </View>
        </View>
      ) : (
        <Touchable accessibilityLabel="Search" onPress={() => navigate(SearchEntryPage)} style={styles.way}>
          {icon}
          <View style={styles.place}>
            {!!text && (
              <Text variant="textLight12" numberOfLines={1} style={{ color: ink }}>
                {text}
              </Text>
            )}
            {hint}
          </View>
        </Touchable>
      )}
      {showMicIcon && voice.isListening && (
        <ListeningBars size={{ height: vs(30), width: s(30) }} color={ink} />
      )}
      {showMicIcon && canListen() && (
        <IconButton
          accessibilityLabel={voice.isListening ? 'Stop listening' : 'Search by voice'}
          svgIconProps={{
            name: voice.isListening ? svgIconsName.CrossSvg : svgIconsName.MicrophoneSvg,
            primaryColor: ink,
            height: vs(20),
            width: s(20),
          }}
          containerStyle={styles.button}
          onPress={() => {
            // The same button starts and stops listening, and its label and icon change with it.
            if (voice.isListening) {
              voice.cancel();
              // Comes after `cancel`, so stopping by hand leaves the field empty and drops words
              // heard so far. The screen's own query does not return here, unlike when nothing was
              // heard.
              setText('');
            } else {
              logOn(voiceEvents);
              voice.start();
            }
          }}
        />
      )}
      {showImageSearch && (
        <IconButton
          accessibilityLabel="Search by photo"
          svgIconProps={{ name: svgIconsName.CameraSvg, primaryColor: ink, height: vs(33), width: s(33) }}
          containerStyle={styles.button}
          onPress={() => navigate(navigationRoutes.CameraScreen)}
        />
      )}
    </View>
  );
}
