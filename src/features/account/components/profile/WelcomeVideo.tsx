import { usePalette } from '#/core/store';
import { imgUrls, stringConstants } from '#/core/vocabulary';
import { FullScreen, Text, Touchable, Video } from '#/ui';
import { ProfilePageStyles } from './ProfilePageStyles';

/** Plays once over the whole screen. `onEnd` is also called when the shopper skips it. */
export function WelcomeVideo({ uri, onEnd }: { uri: string; onEnd: () => void }) {
  const styles = ProfilePageStyles(usePalette());
  return (
    <FullScreen label="Welcome video" onBack={onEnd} style={styles.video}>
      <Video
        uri={uri}
        thumbnailUrl={imgUrls.queltoXPerksThumbnail}
        isInViewport
        autoRepeat={false}
        unMountOnEnd
        handleOnUnmountOnEnd={() => {
          onEnd();
          return true;
        }}
      />
      <Touchable onPress={onEnd} style={[styles.pill, styles.skip]}>
        <Text variant="textBold12" uppercase style={styles.pillText}>
          {stringConstants.skip}
        </Text>
      </Touchable>
    </FullScreen>
  );
}
