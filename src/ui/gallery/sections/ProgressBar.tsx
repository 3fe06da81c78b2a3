/*
 * Demonstrates ProgressBar and TrackProgressBar in fixed states, plus one example that moves on by
 * hand. bar and steps each capture a set of props and return a component with padding around the
 * bar. Stepping instead keeps the current step in state and hands it to both the track and the
 * button's title, so the two change together.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { ProgressBar, type ProgressBarProps } from '#/ui/atoms/ProgressBar/ProgressBar';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { TrackProgressBar, type TrackProgressBarProps } from '#/ui/atoms/TrackProgressBar/TrackProgressBar';
import type { Example } from '../types';

const bar = (props: ProgressBarProps) => () => (
  <View style={{ padding: s(16) }}>
    <ProgressBar {...props} />
  </View>
);
const steps = (props: TrackProgressBarProps) => () => (
  <View style={{ paddingVertical: vs(20) }}>
    <TrackProgressBar {...props} />
  </View>
);
const data = [
  { text: 'Your details', value: 1 },
  { text: 'Your work', value: 2 },
  { text: 'Your reach', value: 3 },
];

function Stepping() {
  const palette = usePalette();
  // Each press gives (step % 4) + 1, so the steps run 1, 2, 3, 4 and then 1 again. Step 4 lies one
  // past the three entries in data.
  const [step, setStep] = useState(1);
  return (
    <View style={{ paddingVertical: vs(20), gap: vs(24) }}>
      <TrackProgressBar currentStep={step} data={data} />
      <TextButton
        title={`Step ${step}`}
        color={palette.primaryText}
        textColor={palette.primaryText}
        onPress={() => setStep((step % 4) + 1)}
      />
    </View>
  );
}

export const title = 'ProgressBar and TrackProgressBar';
/**
 * Each barLength is worked out at module load from screenWidth: one is 60% of the width left after
 * s(56), the other twice the screen.
 */
export const examples: Example[] = [
  { name: 'Carousel, on a picture', ground: 'grey', Show: bar({}) },
  { name: 'Carousel, paused', ground: 'grey', Show: bar({ paused: true }) },
  { name: 'Pay later', Show: bar({ simplLoader: true }) },
  {
    name: 'Club, over half',
    ground: 'black',
    Show: bar({ xLoader: true, barLength: (screenWidth - s(56)) * 0.6 }),
  },
  {
    name: 'Club, more than all',
    ground: 'black',
    Show: bar({ xLoader: true, barLength: screenWidth * 2 }),
  },
  { name: 'Checkout', Show: bar({ inCheckout: true }) },
  { name: 'First step', Show: steps({ data }) },
  { name: 'Second step', Show: steps({ data, currentStep: 2 }) },
  { name: 'All done', Show: steps({ currentStep: 4 }) },
  { name: 'Step by step', Show: Stepping },
];
