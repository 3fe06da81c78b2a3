/*
 * Plays one video over the whole screen with a close button on top. The player reports back
 * through `onLoad` and `onError`, which move `status` on from 'loading', and the layer above the
 * film follows it with a spinner, a message or nothing.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { FullScreen, Text, TextButton } from '#/ui';
import { Film } from '#/ui/atoms/Film/Film';
import { useInFront } from '#/ui/hooks/useInFront';
import { GigDescriptionStyles } from './GigDescriptionStyles';

/** Full-screen player for the video at the URL `data`. */
export function GigVideo({ data, onClose }: { data: string; onClose: () => void }) {
  const palette = usePalette();
  const styles = GigDescriptionStyles(palette);
  const { top } = useSafeAreaInsets();
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // The order matters, as later children lie on top: the status layer covers the film, and the
  // close button comes after both so that it stays visible and can be pressed. Its `top` adds the
  // safe area inset, which keeps it clear of a notch or status bar.
  return (
    <FullScreen label="Video" onBack={onClose} style={styles.player}>
      <Film
        uri={data}
        playing={useInFront()}
        muted={false}
        controls
        style={styles.film}
        onLoad={() => setStatus('loaded')}
        onError={() => setStatus('failed')}
      />
      <View style={styles.centred}>
        {status === 'loading' && <ActivityIndicator accessibilityLabel="Loading" color={palette.white} />}
        {status === 'failed' && (
          <Text variant="textRegular14" style={styles.white}>
            We could not play this video.
          </Text>
        )}
      </View>
      <TextButton
        title="Close"
        variant="text"
        uppercase
        titleVariant="textBold12"
        textColor={palette.white}
        onPress={onClose}
        style={[styles.close, { top: top + vs(12) }]}
      />
    </FullScreen>
  );
}
