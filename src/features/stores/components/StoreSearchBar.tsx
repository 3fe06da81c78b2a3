import { useEffect, useRef } from 'react';
import { Keyboard, TextInput, View } from 'react-native';
import { useKeyboard } from '#/core/hooks/useKeyboard';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui';
import { storeLocatorPageStyles } from './storeLocatorPageStyles';

type StoreSearchBarProps = { text: string; onChangeText: (text: string) => void; onOpenCities: () => void };

/** Milliseconds that the button waits for the keyboard to close. */
const keyboardClosingTime = 1000;

export function StoreSearchBar({ text, onChangeText, onOpenCities }: StoreSearchBarProps) {
  const palette = usePalette();
  const styles = storeLocatorPageStyles(palette);
  const isKeyboardUp = useKeyboard() > 0;
  const hasText = !!text.trim();

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancelWait = () => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);

  function onPress() {
    const act = hasText ? () => onChangeText('') : onOpenCities;
    Keyboard.dismiss();
    cancelWait();
    if (isKeyboardUp) timer.current = setTimeout(act, keyboardClosingTime);
    else act();
  }

  return (
    <View style={styles.searchBar}>
      <TextInput
        accessibilityLabel="Select a City or State"
        placeholder="Select a City or State"
        placeholderTextColor={palette.grey}
        returnKeyType="search"
        autoCorrect={false}
        value={text}
        onChangeText={onChangeText}
        onFocus={cancelWait}
        style={styles.input}
      />
      <IconButton
        accessibilityLabel={hasText ? 'Clear search' : 'Choose a city'}
        svgIconProps={{
          name: hasText ? svgIconsName.CrossSvg : svgIconsName.SearchUpDownSvg,
          primaryColor: palette.primaryText,
          width: s(20),
          height: s(20),
        }}
        containerStyle={styles.searchButton}
        onPress={onPress}
      />
    </View>
  );
}
