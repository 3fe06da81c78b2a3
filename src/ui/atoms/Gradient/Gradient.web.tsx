import { View, type ViewStyle } from 'react-native';
import type { GradientProps } from './Gradient';

/** Plain CSS: expo-linear-gradient measures every gradient and renders it twice, which only diagonals need. */
export function Gradient({ colors, horizontal, style, ...props }: GradientProps) {
  const backgroundImage = `linear-gradient(to ${horizontal ? 'right' : 'bottom'}, ${colors.join(', ')})`;
  return <View {...props} style={[style, { backgroundImage } as ViewStyle]} />;
}
