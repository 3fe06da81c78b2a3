import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { applySystemTheme, setTheme } from '#/core/theme';
import { keysOfAsyncStorage, stringConstants } from '#/core/vocabulary';
import { useDeviceColourScheme } from '#/platform/colourScheme';
import { AnimatedBottomSheet, Text, TextButton, Touchable } from '#/ui';
import { DarkModalStyles } from './DarkModalStyles';

const themeOptions = [
  { label: 'Dark Mode', value: 'dark' },
  { label: 'Light Mode', value: 'light' },
  { label: 'System Preference', value: 'device' },
] as const;

type Choice = (typeof themeOptions)[number]['value'];
type Props = { showModal: boolean; closeModal: () => void; height: number };

export function DarkModeModal({ showModal, closeModal, height }: Props) {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = DarkModalStyles(palette);
  const deviceScheme = useDeviceColourScheme();
  const current = useAppSelector(({ theme }) => (theme.useSystemTheme ? 'device' : (theme.mode as Choice)));
  const [selected, setSelected] = useState(current);
  useEffect(() => setSelected(current), [current]);

  function handleApplyTheme() {
    const useSystemTheme = selected === 'device';
    const theme = useSystemTheme ? deviceScheme : selected;
    addFirebaseEvent(eventName[`applied_${selected}_mode`]);
    dispatch(useSystemTheme ? applySystemTheme(theme) : setTheme(theme));
    setMultiItemToLocalStorage(keysOfAsyncStorage.app, { theme, useSystemTheme });
    closeModal();
  }

  return (
    <AnimatedBottomSheet isOpen={showModal} backdropOnPress={closeModal} height={height}>
      <View style={styles.container}>
        <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.title}>
          {stringConstants.displayModePreference}
        </Text>
        <View accessibilityRole="radiogroup" style={styles.options}>
          {themeOptions.map(({ label, value }) => (
            <Touchable
              key={value}
              accessibilityRole="radio"
              aria-checked={value === selected}
              onPress={() => setSelected(value)}
              style={styles.option}
            >
              <View style={styles.ring}>{value === selected && <View style={styles.dot} />}</View>
              <Text variant="textLight14">{label}</Text>
            </Touchable>
          ))}
        </View>
        <TextButton
          variant="contained"
          title={stringConstants.apply}
          color={palette.primaryTabIcon}
          textColor={palette.secondaryTabIcon}
          onPress={handleApplyTheme}
          style={styles.button}
        />
      </View>
    </AnimatedBottomSheet>
  );
}
