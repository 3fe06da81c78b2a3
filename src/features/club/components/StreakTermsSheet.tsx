import { ScrollView, View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { ActionButton } from '#/features/account/components/ActionButton';
import { NumberedLine } from '#/features/account/components/NumberedLine';
import { AnimatedBottomSheet, LoadFailed, Shimmer, Text } from '#/ui';
import { fetchStreaksInfoTAndC } from '../streaksInfoSlice';
import { StreaksInfoStyles } from './StreaksInfoStyles';

function StreaksInfoTAndCLoading() {
  const styles = StreaksInfoStyles(usePalette());
  return (
    <View role="progressbar" aria-label="Loading the terms" style={styles.cards}>
      {[1, 2, 3, 4].map((rule) => (
        <Shimmer key={rule} width="100%" height={vs(50)} />
      ))}
    </View>
  );
}

function Rules() {
  const dispatch = useAppDispatch();
  const rules = useAppSelector((state) => state.streaksInfo.streaksTAndC);
  const isLoading = useAppSelector((state) => state.streaksInfo.streaksTAndCLoading);
  if (isLoading) return <StreaksInfoTAndCLoading />;
  if (!rules.length)
    return (
      <LoadFailed message="We could not load the terms." onRetry={() => dispatch(fetchStreaksInfoTAndC())} />
    );
  return rules.map((rule, index) => <NumberedLine key={rule} item={rule} index={index} />);
}

export function StreakTermsSheet({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const styles = StreaksInfoStyles(usePalette());
  return (
    <AnimatedBottomSheet isOpen={isOpen} backdropOnPress={onClose} height={vs(446)}>
      <View style={styles.rules}>
        <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.rulesTitle}>
          Terms and conditions
        </Text>
        <ScrollView>
          <Rules />
        </ScrollView>
        <ActionButton title={stringConstants.close} onPress={onClose} />
      </View>
    </AnimatedBottomSheet>
  );
}
