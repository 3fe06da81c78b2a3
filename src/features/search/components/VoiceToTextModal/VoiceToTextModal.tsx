import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { listen } from '#/platform/speech';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { useInFront } from '#/ui/hooks/useInFront';
import { useModalLayer } from '#/ui/hooks/useModalLayer';
import { useSearch } from '../../useSearch';
import { ListeningBars } from '../SearchBar/ListeningBars';
import { VoiceToTextModalStyles } from './VoiceToTextModalStyles';

export type VoiceToTextModalProps = { visible: boolean; onClose: () => void };

/** Silence that ends the recording, in milliseconds. */
const silence = 2000;
/** How long the transcript is shown before the search opens, in milliseconds. */
const readingTime = 1000;

const icon = { height: vs(40), width: s(40) };

function VoiceSearch({ onClose }: Pick<VoiceToTextModalProps, 'onClose'>) {
  const palette = usePalette();
  const styles = VoiceToTextModalStyles(palette);
  const layer = useRef<View>(null);
  const inFront = useInFront();
  const [stage, setStage] = useState<'listening' | 'retry' | 'result'>('listening');
  const [text, setText] = useState('');
  const search = useLatest(useSearch());
  const close = useLatest(onClose);
  useModalLayer(layer, true, onClose);

  useEffect(() => {
    if (!inFront) close.current();
  }, [inFront, close]);

  useEffect(() => {
    if (stage !== 'listening') return;
    Keyboard.dismiss();
    setText('');
    return listen('en-IN', {
      onText: setText,
      onEnd: (final) => setStage(final ? 'result' : 'retry'),
    });
  }, [stage]);

  useEffect(() => {
    if (stage === 'retry') return;
    const timer = setTimeout(
      () => {
        if (stage === 'listening') return setStage(text ? 'result' : 'retry');
        search.current(text);
        close.current();
      },
      stage === 'listening' ? silence : readingTime,
    );
    return () => clearTimeout(timer);
  }, [stage, text, search, close]);

  const heard = (
    <Text variant="h5" accessibilityLiveRegion="polite" numberOfLines={2} style={styles.text}>
      {text}
    </Text>
  );
  const stages = {
    listening: (
      <>
        <Text variant="textRegular14" style={styles.text}>
          Hi, I am listening. Try saying...
        </Text>
        {heard}
        <ListeningBars size={{ height: vs(80), width: s(80) }} color={palette.primaryText} />
      </>
    ),
    retry: (
      <>
        <Text variant="textRegular14" style={styles.text}>
          Didn’t get that. Try again...
        </Text>
        <Touchable
          accessibilityLabel="Tap to retry"
          onPress={() => setStage('listening')}
          style={styles.retry}
        >
          <SvgIcon name={svgIconsName.MicrophoneSvg} primaryColor={palette.primaryText} {...icon} />
          <Text variant="textRegular12">Tap to retry</Text>
        </Touchable>
      </>
    ),
    result: (
      <>
        <Text variant="textRegular14" style={styles.text}>
          Showing results for
        </Text>
        {heard}
        <SvgIcon name={svgIconsName.TickedCircleSvg} primaryColor={palette.green} {...icon} />
      </>
    ),
  };
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      aria-label="Search by voice"
      tabIndex={-1}
      style={styles.layer}
    >
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.backdrop}>
        <View style={styles.card}>{stages[stage]}</View>
      </Pressable>
    </View>
  );
}

export const VoiceToTextModal = ({ visible, onClose }: VoiceToTextModalProps) =>
  visible && <VoiceSearch onClose={onClose} />;
