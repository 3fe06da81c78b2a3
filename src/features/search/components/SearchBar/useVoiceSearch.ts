import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { ensureVoicePermission } from '#/core/permissions';
import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { heavyHaptic } from '#/core/utils/haptics';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { listen } from '#/platform/speech';
import { useInFrontDeferred } from '#/ui/hooks/useInFront';

/** How long the transcript is shown before the search opens, in milliseconds. */
const readingTime = 1000;

const { voiceNative } = keysOfAsyncStorage;
const wasUsed = 'isVoiceNativeAvailable';

/** On first use the recognizer requests its permissions itself. */
async function mayListen() {
  if (await getLocalStorage(voiceNative, wasUsed)) return ensureVoicePermission();
  setLocalStorage(voiceNative, wasUsed, true);
  return true;
}

type VoiceSearch = {
  onStart: () => void;
  /** Called with the transcript so far. */
  onText: (text: string) => void;
  /** Called when no speech was recognized. */
  onNothing: () => void;
  onSearch: (text: string) => void;
};

/** Voice search; cancelled when the shopper leaves the screen. */
export function useVoiceSearch(events: VoiceSearch) {
  const latest = useLatest(events);
  const [isListening, setListening] = useState(false);
  const inFront = useInFrontDeferred();
  const isInFront = useLatest(inFront);
  const end = useRef<() => void>(undefined);

  const cancel = useCallback(() => {
    end.current?.();
    end.current = undefined;
    setListening(false);
  }, []);
  useEffect(() => (inFront ? cancel : undefined), [inFront, cancel]);

  const start = async () => {
    cancel();
    if (!(await mayListen()) || !isInFront.current) return;
    Keyboard.dismiss();
    heavyHaptic();
    setListening(true);
    latest.current.onStart();
    end.current = listen('en-US', {
      onText: (text) => latest.current.onText(text),
      onEnd: (text) => {
        setListening(false);
        if (!text) return latest.current.onNothing();
        const timer = setTimeout(() => latest.current.onSearch(text), readingTime);
        end.current = () => clearTimeout(timer);
      },
    });
  };

  return { isListening, start, cancel };
}
