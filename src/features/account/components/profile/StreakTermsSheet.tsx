import { ScrollView, View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { fetchStreaksInfoTAndC } from '#/features/club/streaksInfoSlice';
import { AnimatedBottomSheet, LoadFailed, Shimmer, Text } from '#/ui';
import { ActionButton } from '../ActionButton';
import { NumberedLine } from '../NumberedLine';
import { ProfilePageStyles } from './ProfilePageStyles';

function Rules() {
  const dispatch = useAppDispatch();
  const styles = ProfilePageStyles(usePalette());
  const rules = useAppSelector((state) => state.streaksInfo.streaksTAndC);
  const isLoading = useAppSelector((state) => state.streaksInfo.streaksTAndCLoading);
  if (isLoading)
    return [1, 2, 3, 4, 5].map((line) => (
      <Shimmer key={line} width="100%" height={vs(16)} style={styles.ruleShimmer} />
    ));
  if (!rules.length)
    return (
      <LoadFailed message="We could not load the terms." onRetry={() => dispatch(fetchStreaksInfoTAndC())} />
    );
  return rules.map((rule, index) => <NumberedLine key={rule} item={rule} index={index} />);
}

export function StreakTermsSheet({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const styles = ProfilePageStyles(usePalette());
  return (
    <AnimatedBottomSheet isOpen={isOpen} backdropOnPress={onClose} height={vs(446)}>
      <View style={styles.terms}>
        <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.termsTitle}>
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
