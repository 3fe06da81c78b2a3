/*
 * Blocks the page while work is under way. Given a progress value, it draws a ring that fills as
 * the number grows, with the percentage in the middle and a caption below; without one, it shows a
 * plain spinner.
 */
import { ActivityIndicator, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { usePalette } from '#/core/store';
import { FullScreen, Text } from '#/ui';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { CreatorsGigDetailsStyles } from './CreatorsGigDetailsStyles';

/**
 * The stroke straddles the radius, so the ring reaches 47 + 2 = 49 from the centre and fits the
 * 100-wide drawing without being cut off.
 */
const circle = { cx: 50, cy: 50, r: 47, fill: 'none', strokeWidth: 4 };
/**
 * One dash of this length covers the whole ring, and shifting it hides the part not yet done. At
 * 25 percent the shift is about 295.3 × 0.75 = 221.5, which leaves 73.8 visible, a quarter.
 */
const circumference = 2 * Math.PI * circle.r;

/** Covers the page: with the percentage of an upload, else with a spinner. */
export function GigBusyOverlay({ progress }: { progress?: number }) {
  const palette = usePalette();
  const styles = CreatorsGigDetailsStyles(palette);
  const copy = useCreatorsCopy();
  // The test is for undefined, so a progress of 0 shows an empty ring and not the spinner. Values
  // should stay within 0 to 100, the range announced to screen readers, and the text prints the
  // number as given.
  return (
    <FullScreen label="Please wait" style={styles.overlay}>
      {progress === undefined ? (
        <ActivityIndicator color={palette.white} />
      ) : (
        <>
          <View
            accessible
            role="progressbar"
            aria-label="Upload"
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={progress}
            style={styles.ring}
          >
            <View style={styles.arc}>
              <Svg width={100} height={100}>
                <Circle {...circle} stroke={palette.blackOpacityTwo} />
                <Circle
                  {...circle}
                  stroke={palette.white}
                  strokeDasharray={[circumference, circumference]}
                  strokeDashoffset={circumference * (1 - progress / 100)}
                />
              </Svg>
            </View>
            <Text variant="textBold21" style={styles.overlayText}>{`${progress}%`}</Text>
          </View>
          <Text variant="textRegular12" style={styles.overlayText}>
            {copy.creators_gig_upload_content_uploading_text}
          </Text>
        </>
      )}
    </FullScreen>
  );
}
