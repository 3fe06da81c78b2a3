import { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import { listen } from './speech';

// Mock recognizer. Like some real ones, it can emit events after being stopped.
jest.mock('expo-speech-recognition', () => {
  const listeners: Record<string, ((event?: unknown) => void)[]> = {};
  return {
    ExpoSpeechRecognitionModule: {
      addListener(name: string, listener: () => void) {
        listeners[name] = [...(listeners[name] ?? []), listener];
        return { remove() {} };
      },
      emit: (name: string, event?: unknown) => {
        for (const listener of listeners[name]) listener(event);
      },
      requestPermissionsAsync: jest.fn(async () => {}),
      start: jest.fn(),
      abort: jest.fn(),
    },
  };
});
const recognizer = ExpoSpeechRecognitionModule as unknown as {
  emit: (name: string, event?: unknown) => void;
  start: jest.Mock;
  abort: jest.Mock;
};
const result = (transcript: string, isFinal: boolean) =>
  recognizer.emit('result', { isFinal, results: [{ transcript }] });

const begin = async () => {
  const received: unknown[] = [];
  const stop = listen('en-US', {
    onText: (text) => received.push(text),
    onEnd: (text) => received.push([text]),
  });
  await new Promise(process.nextTick);
  return { received, stop };
};

test('reports interim transcripts, then the final one', async () => {
  const { received } = await begin();
  result('white', false);
  result('white shirt', true);
  recognizer.emit('end');
  expect(received).toEqual(['white', 'white shirt', ['white shirt']]);
});

test.each(['an error', 'a start that fails'])('%s ends recognition without a transcript', async (trouble) => {
  if (trouble !== 'an error') {
    recognizer.start.mockImplementationOnce(() => {
      throw new Error('no microphone');
    });
  }
  const { received } = await begin();
  recognizer.emit('error', { error: 'no-speech' });
  recognizer.emit('end');
  expect(received).toEqual([[undefined]]);
});

test('stopping suppresses later events and cancels a pending start', async () => {
  const { received, stop } = await begin();
  stop();
  result('white shirt', true);
  recognizer.emit('end');
  expect(received).toEqual([]);
  expect(recognizer.abort).toHaveBeenCalledTimes(1);

  recognizer.start.mockClear();
  listen('en-US', { onText: jest.fn(), onEnd: jest.fn() })();
  await new Promise(process.nextTick);
  expect(recognizer.start).not.toHaveBeenCalled();
});
