import LottieView from 'lottie-react-native';
import { View } from 'react-native';
import { LikeBurstAnimation } from '#/assets/animations/likeBurst';
import { usePalette } from '#/core/store';
import { LikeBurstStyles } from './LikeBurstStyles';

/** One-shot burst of six dots over a like button. Touches pass through. */
export function LikeBurst() {
  const styles = LikeBurstStyles(usePalette());
  return (
    <View style={styles.box}>
      <LottieView source={LikeBurstAnimation} autoPlay loop={false} speed={1.5} style={styles.player} />
    </View>
  );
}
