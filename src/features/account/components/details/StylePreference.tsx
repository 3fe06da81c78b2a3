/*
 * Shows a fixed list of clothing styles as checkboxes in a bottom sheet and hands the ticked names
 * to the caller. Ticks are held here until the button is pressed, which reports them and then
 * closes the sheet; a press on the backdrop closes it without reporting.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { AnimatedBottomSheet, SvgIcon, Text, Touchable } from '#/ui';
import { ActionButton } from '../ActionButton';

/**
 * Each name is the row's text, its key and the value given to `handleApply`, so names must be
 * unique, and rewording one changes what the caller receives.
 */
const stylesArray = ['Basic Casuals', 'Daily Formals', 'Street Style', 'Summer Casuals', 'Vibrant Colors'];

type Props = {
  showModal: boolean;
  closeModal: () => void;
  /** Receives the names in the order in which they were ticked. */
  handleApply: (names: string[]) => void;
};

export function StylePreference({ showModal, closeModal, handleApply }: Props) {
  // Held outside the sheet's content, so ticks last through closing and reopening while this
  // component stays mounted.
  const [ticked, setTicked] = useState<string[]>([]);
  // A newly ticked name goes to the end: "Street Style", then "Basic Casuals" keeps that order,
  // and unticking and reticking "Street Style" puts it last.
  const toggleSelection = (name: string) =>
    setTicked((names) => (names.includes(name) ? names.filter((each) => each !== name) : [...names, name]));
  // With nothing ticked the caller receives an empty array.
  const applyStyle = () => {
    handleApply(ticked);
    closeModal();
  };

  return (
    <AnimatedBottomSheet isOpen={showModal} backdropOnPress={closeModal} height={vs(420)}>
      <View style={styles.container}>
        <Text variant="textBold14" accessibilityRole="header" style={styles.title}>
          {stringConstants.selectStyleMsg}
        </Text>
        <ScrollView>
          {stylesArray.map((name) => (
            <Touchable
              key={name}
              accessibilityRole="checkbox"
              aria-checked={ticked.includes(name)}
              onPress={() => toggleSelection(name)}
              style={styles.row}
            >
              <SvgIcon
                name={ticked.includes(name) ? svgIconsName.CheckedBoxSvg : svgIconsName.UnCheckedBoxSvg}
                width={s(20)}
                height={s(20)}
              />
              <Text variant="textLight14">{name}</Text>
            </Touchable>
          ))}
        </ScrollView>
        <ActionButton title={stringConstants.apply} onPress={applyStyle} style={styles.button} />
      </View>
    </AnimatedBottomSheet>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, paddingHorizontal: s(16), paddingBottom: vs(16) },
  title: { marginVertical: vs(10), textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(12), minHeight: Math.max(44, vs(48)) },
  button: { height: vs(54) },
});
