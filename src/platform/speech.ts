import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';
import { Platform } from 'react-native';
import { logFailure } from '#/net/log';
import { isOnPhonePage, onSpeech } from './phone';

type Hearer = {
  /** What has been understood so far. */
  onText: (text: string) => void;
  /** The speaker has finished, or cannot be heard. Without a text nothing was understood. */
  onEnd: (text?: string) => void;
};

/** Whether anything on this device understands speech. */
export const canListen = () => isOnPhonePage() || recognizer.isRecognitionAvailable();

/** The phone page says it in writing. */
function listenToPhonePage({ onText, onEnd }: Hearer) {
  const stop = onSpeech((text) => {
    stop();
    onText(text);
    onEnd(text);
  });
  return stop;
}

function listenToMicrophone(lang: string, { onText, onEnd }: Hearer) {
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
      const heard = results[0]?.transcript;
      if (isOver || !heard) return;
      if (isFinal) text = heard;
      onText(heard);
    }),
    recognizer.addListener('error', ({ error }) => !isOver && logFailure('speech', new Error(error))),
    recognizer.addListener('end', finish),
  ];

  const start = async () => {
    // Browsers ask by themselves.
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

/** Listens until the speaker has finished. Gives the function that ends it before, with nothing more to be heard of it. */
export const listen = (lang: string, hearer: Hearer): (() => void) =>
  isOnPhonePage() ? listenToPhonePage(hearer) : listenToMicrophone(lang, hearer);
