import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { TextButton } from '#/ui';
import { ChoicesStyles } from './ChoicesStyles';

type ChoicesProps = {
  options: { label: string; isChosen: boolean; onPress: () => void }[];
  isCentred?: boolean;
};

/** Selectable option buttons for the listing's sheets. */
export function Choices({ options, isCentred = false }: ChoicesProps) {
  const palette = usePalette();
  const styles = ChoicesStyles(palette);
  return (
    <View style={[styles.options, isCentred && styles.centred]}>
      {options.map(({ label, isChosen, onPress }) => (
        <TextButton
          key={label}
          title={label}
          uppercase
          titleVariant="textLight12"
          variant={isChosen ? 'contained' : 'outlined'}
          color={palette.primaryTabIcon}
          textColor={isChosen ? palette.secondaryTabIcon : palette.primaryTabIcon}
          aria-pressed={isChosen}
          onPress={onPress}
          style={styles.option}
        />
      ))}
    </View>
  );
}
