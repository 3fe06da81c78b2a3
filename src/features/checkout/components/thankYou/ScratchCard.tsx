/*
 * Draws a cover over whatever lies beneath and rubs holes into it along the finger's path. Each
 * touch goes two ways: into `trail`, an SVG path that blackens the mask and so hides the cover
 * there, and into the `ScratchGrid`, which turns it into a percentage for `onScratch`. The
 * component does not take itself away; that is left to the parent.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Svg, { Defs, G, Image, Mask, Path, Rect } from 'react-native-svg';
import { swallowClick } from '#/ui/hooks/swallowClick';
import { ScratchGrid } from './ScratchGrid';
import { scratchCardGround } from './ScratchRewardStyles';

type ScratchCardProps = {
  /** The cover image. A plain cover stands in until it has loaded. */
  source: { uri: string };
  brushWidth: number;
  style?: StyleProp<ViewStyle>;
  /** Called with the wiped percentage after every touch position. */
  onScratch?: (percent: number) => void;
};

/** A cover that the shopper wipes away with a finger. */
export function ScratchCard({ source, brushWidth, style, onScratch }: ScratchCardProps) {
  const [grid, setGrid] = useState<ScratchGrid>();
  const [trail, setTrail] = useState('');

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    // A repeated layout of the same size keeps the grid and its marked cells. Before the first
    // layout `grid` is undefined, so the comparison fails and a grid is made.
    if (width === grid?.size.width && height === grid.size.height) return;
    setGrid(new ScratchGrid({ width, height }, brushWidth));
  };
  const scratch = (command: 'M' | 'L', { x, y }: { x: number; y: number }) => {
    if (!grid) return;
    // `M` begins a stroke and `L` extends it. The short `h0.1` gives a mere tap some length to
    // paint: a touch at 10.4, 20.6 adds `M10 21h0.1`, a round dot as wide as the brush.
    setTrail((before) => `${before}${command}${Math.round(x)} ${Math.round(y)}h0.1`);
    grid.update({ x, y });
    onScratch?.(grid.percentCompleted);
  };
  // The callbacks set React state, so they must run on the JS thread. A distance of 0 lets the pan
  // start without waiting for movement.
  const rub = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .onBegin((touch) => scratch('M', touch))
    .onStart(swallowClick)
    .onUpdate((touch) => scratch('L', touch));

  return (
    <GestureDetector gesture={rub}>
      <View
        collapsable={false}
        style={style}
        onLayout={measure}
        // A screen reader's user cannot rub, so activating the cover removes it.
        accessible
        role="img"
        accessibilityLabel="Scratch the card to reveal your reward"
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={() => onScratch?.(100)}
      >
        <Svg width="100%" height="100%" pointerEvents="none">
          <Defs>
            <Mask id="scratchTrail">
              <Rect width="100%" height="100%" fill="white" />
              {!!trail && (
                <Path
                  d={trail}
                  fill="none"
                  stroke="black"
                  strokeWidth={brushWidth}
                  strokeLinecap="round"
                  strokeLinejoin="round"
                />
              )}
            </Mask>
          </Defs>
          <G mask="url(#scratchTrail)">
            <Rect width="100%" height="100%" fill={scratchCardGround} />
            <Image href={source} width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
          </G>
        </Svg>
      </View>
    </GestureDetector>
  );
}
