/*
 * Shows `CustomImageZoom` with counters for single and double taps, so that one gesture mistaken
 * for the other becomes visible.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { CustomImageZoom } from '#/ui/atoms/CustomImageZoom/CustomImageZoom';
import { Text } from '#/ui/atoms/Text/Text';
import { products } from '../goods';
import type { Example } from '../types';

function Counted() {
  // Each callback raises its own count and copies the other. A double tap that also reported a
  // single one would raise both.
  const [taps, setTaps] = useState({ single: 0, double: 0 });
  return (
    <View>
      <CustomImageZoom
        url={products[0].images[1]}
        width={s(360)}
        height={vs(450)}
        singleTapCallback={() => setTaps(({ single, double }) => ({ single: single + 1, double }))}
        doubleTapCallback={() => setTaps(({ single, double }) => ({ single, double: double + 1 }))}
      />
      <Text>
        single {taps.single}, double {taps.double}
      </Text>
    </View>
  );
}

export const title = 'CustomImageZoom';
export const examples: Example[] = [{ name: 'Pinch, pan, double tap, wheel', Show: Counted }];
