import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';
import { Platform } from 'react-native';
import { logFailure } from '#/net/log';
import { isOnPhonePage, onSpeech } from './phone';

type SpeechCallbacks = {
  /** Called with the transcript so far. */
  onText: (text: string) => void;
  /** Called when speech ends or recognition fails; `text` is absent if nothing was recognised. */
  onEnd: (text?: string) => void;
};

/** Whether speech recognition is available. */
export const canListen = () => isOnPhonePage() || recognizer.isRecognitionAvailable();

/** The phone page delivers speech as text. */
function listenToPhonePage({ onText, onEnd }: SpeechCallbacks) {
  const stop = onSpeech((text) => {
    stop();
    onText(text);
    onEnd(text);
  });
  return stop;
}

function listenToMicrophone(lang: string, { onText, onEnd }: SpeechCallbacks) {
  let isOver = false;
  let text: string | undefined;
  const release = () => {
    isOver = true;
    for (const subscription of subscriptions) subscription.remove();
  };
  const finish = () => {
    if (isOver) return;
    release();
    onEnd(text);
  };
  const subscriptions = [
    recognizer.addListener('result', ({ isFinal, results }) => {
      const transcript = results[0]?.transcript;
      if (isOver || !transcript) return;
      if (isFinal) text = transcript;
      onText(transcript);
    }),
    recognizer.addListener('error', ({ error }) => !isOver && logFailure('speech', new Error(error))),
    recognizer.addListener('end', finish),
  ];

  const start = async () => {
    // Browsers prompt for the permission themselves.
    if (Platform.OS !== 'web') await recognizer.requestPermissionsAsync();
    if (isOver) return;
    recognizer.start({
      lang,
      interimResults: true,
      maxAlternatives: 5,
      androidIntentOptions: { EXTRA_LANGUAGE_MODEL: 'free_form' },
    });
  };
  start().catch((error) => {
    logFailure('speech', error);
    finish();
  });

  return () => {
    if (isOver) return;
    release();
    recognizer.abort();
  };
}

/** Listens until speech ends. Returns a function that stops early and suppresses further callbacks. */
export const listen = (lang: string, callbacks: SpeechCallbacks): (() => void) =>
  isOnPhonePage() ? listenToPhonePage(callbacks) : listenToMicrophone(lang, callbacks);
