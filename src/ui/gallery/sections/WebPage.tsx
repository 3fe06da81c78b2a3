/*
 * Embeds another page of the gallery, once from the gallery's own origin and once from a different
 * one. The script is handed over with the page, and whatever arrives through `onMessage` replaces
 * the text above it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { Text } from '#/ui/atoms/Text/Text';
import { pageScript } from '#/ui/atoms/WebPage/pageScript';
import { WebPage } from '#/ui/atoms/WebPage/WebPage';
import type { Example } from '../types';

/**
 * The word contains quotes and a closing script tag, which would end a string or an inline script
 * early if inserted unescaped.
 */
const script = pageScript(
  '({ word }) => (window.ReactNativeWebView ?? window.parent).postMessage("Hello from " + word, "*")',
  { word: 'the "shop" </script>' },
);

function Talk({ origin }: { origin?: string }) {
  const [message, setMessage] = useState('nothing yet');
  return (
    <View style={{ paddingHorizontal: s(16), gap: vs(8) }}>
      <Text>It says: {message}</Text>
      <View style={{ height: vs(240) }}>
        <WebPage uri={`${origin}/?gallery=Chips`} title="Chips" script={script} onMessage={setMessage} />
      </View>
    </View>
  );
}

const here = globalThis.location?.origin;
const elsewhere = here?.replace('localhost', '127.0.0.1');

export const title = 'WebPage';
export const examples: Example[] = [
  { name: 'First-party page posts a message', Show: () => <Talk origin={here} /> },
  { name: 'Third-party page: no messages, no script', Show: () => <Talk origin={elsewhere} /> },
];
