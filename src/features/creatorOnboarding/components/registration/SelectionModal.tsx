/*
 * Shows the options of one field as radio buttons in a bottom sheet and reports the one tapped.
 * The parent owns the open state: it passes a field to open the sheet and clears it to close. The
 * sheet does not store the choice itself.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { AnimatedBottomSheet, SvgIcon, Text, Touchable } from '#/ui';
import { optionsOf, selectCreatorMetaData } from '../../creatorMetaData';
import type { SelectionField } from '../../types';
import { creatorRegistrationStyles, optionHeight } from './CreatorRegistrationStyles';

type Props = {
  /** The field whose options are shown; the sheet is closed without one. */
  field?: SelectionField;
  /**
   * The parent has to store the value and clear `field`; the sheet does not close by itself.
   */
  onChoose: (field: SelectionField, value: string) => void;
  onClose: () => void;
};

export function SelectionModal({ field, onChoose, onClose }: Props) {
  const styles = creatorRegistrationStyles(usePalette());
  const metaData = useAppSelector(selectCreatorMetaData);
  const form = useAppSelector((state) => state.creatorRegistration.formData);
  // The last field keeps the sheet's height while it closes.
  const [shown, setShown] = useState(field);
  // Setting state while rendering makes React render again at once, before the old options are
  // shown. The comparison ends this after one pass, and an undefined field leaves the last one in
  // place.
  if (field && field !== shown) setShown(field);
  if (!shown) return null;

  // The sheet's height follows from this list: the five default genders give 5 * 48 + 120 = 360.
  const options = optionsOf(metaData, shown);
  const title = metaData.creatorsMapping[shown];
  return (
    <AnimatedBottomSheet
      isOpen={!!field}
      backdropOnPress={onClose}
      height={options.length * optionHeight + 120}
      needKeyboardHeight={false}
    >
      <View role="radiogroup" aria-label={title} style={styles.options}>
        <Text variant="title3" accessibilityRole="header" style={styles.optionsTitle}>
          {title}
        </Text>
        {options.map(({ label, value }, index) => (
          <Touchable
            key={value}
            role="radio"
            aria-checked={value === form[shown]}
            onPress={() => onChoose(shown, value)}
            style={[styles.option, index > 0 && styles.divided]}
          >
            <SvgIcon
              name={value === form[shown] ? svgIconsName.CheckedRadioSvg : svgIconsName.UnCheckedRadioSvg}
              width={30}
              height={30}
            />
            <Text variant="textLight14">{label}</Text>
          </Touchable>
        ))}
      </View>
    </AnimatedBottomSheet>
  );
}
