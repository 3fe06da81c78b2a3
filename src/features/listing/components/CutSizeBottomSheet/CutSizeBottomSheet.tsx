import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { AnimatedBottomSheet, Text } from '#/ui';
import { BOTTOMWEAR_SIZES, clearCutSize, getCutSize, TOPWEAR_SIZES, updateCutSize } from '../../cutSizes';
import { Choices } from '../Choices/Choices';
import { SheetFooter } from '../SheetFooter/SheetFooter';
import { CutSizeBottomSheetStyles } from './CutSizeBottomSheetStyles';

const sections = [
  { title: 'TOPWEAR', sizes: TOPWEAR_SIZES },
  { title: 'BOTTOMWEAR', sizes: BOTTOMWEAR_SIZES },
];

/** Orders the sizes for the request: topwear first, then in order of selection. */
const inSections = (chosen: readonly string[]) =>
  sections.flatMap(({ sizes }) => chosen.filter((size) => sizes.includes(size)));

type CutSizeBottomSheetProps = {
  isVisible: boolean;
  onClose: () => void;
  onApply: (sizes: string[]) => void;
};

/** Size picker for the last-sizes collection; stores the selection. */
export function CutSizeBottomSheet({ isVisible, onClose, onApply }: CutSizeBottomSheetProps) {
  const styles = CutSizeBottomSheetStyles(usePalette());
  const [chosen, setChosen] = useState<string[]>([]);

  useEffect(() => {
    if (isVisible) getCutSize().then((saved) => setChosen(inSections(saved)));
  }, [isVisible]);

  const toggle = (size: string) => {
    const sizes = chosen.includes(size) ? chosen.filter((each) => each !== size) : [...chosen, size];
    setChosen(sizes);
    updateCutSize(inSections(sizes));
  };
  const clear = () => {
    setChosen([]);
    clearCutSize();
    onClose();
  };
  const apply = () => {
    const sizes = inSections(chosen);
    updateCutSize(sizes);
    onApply(sizes);
    onClose();
  };

  return (
    <AnimatedBottomSheet
      isOpen={isVisible}
      backdropOnPress={onClose}
      height={vs(465)}
      grabberPosition="header"
    >
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Text variant="title2" accessibilityRole="header" style={styles.title}>
          SHOP YOUR SIZE
        </Text>
        {sections.map(({ title, sizes }) => (
          <View key={title}>
            <Text variant="textLight12" style={styles.section}>
              {title}
            </Text>
            <Choices
              isCentred
              options={sizes.map((size) => ({
                label: size,
                isChosen: chosen.includes(size),
                onPress: () => toggle(size),
              }))}
            />
          </View>
        ))}
      </ScrollView>
      <SheetFooter
        clearTitle="CLEAR ALL"
        onClear={clear}
        applyTitle="APPLY"
        onApply={apply}
        canApply={chosen.length > 0}
      />
    </AnimatedBottomSheet>
  );
}
