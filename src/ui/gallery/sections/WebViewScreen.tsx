/*
 * Opens the web view screen with four kinds of address: another site, an unreachable one, the shop
 * itself and one that is no web address. `Visit` holds the open state and shows a line of text
 * once the screen has asked to be closed.
 */
import { useState } from 'react';
import { s } from '#/core/theme';
import { Text } from '#/ui/atoms/Text/Text';
import { WebViewScreen } from '#/ui/molecules/WebViewScreen/WebViewScreen';
import type { Example } from '../types';

/** 127.0.0.1 is a different origin from localhost, so it serves as a third-party site. */
const elsewhere = globalThis.location?.origin.replace('localhost', '127.0.0.1');

/**
 * Nothing sets `isOpen` back to true, so the screen returns only with a remount.
 */
function Visit({ uri }: { uri: string }) {
  const [isOpen, setOpen] = useState(true);
  if (!isOpen) return <Text style={{ padding: s(16) }}>Back in the app</Text>;
  return <WebViewScreen uri={uri} handleSetOpenSimpl={() => setOpen(false)} />;
}

export const title = 'WebViewScreen';
export const examples: Example[] = [
  {
    name: 'A page of another site',
    screen: true,
    Show: () => <Visit uri={`${elsewhere}/?gallery=TextButton`} />,
  },
  { name: 'One that cannot be reached', screen: true, Show: () => <Visit uri="http://localhost:9/" /> },
  {
    name: 'One that leads back to the shop',
    screen: true,
    Show: () => <Visit uri={`${globalThis.location?.origin}/?gallery=Text`} />,
  },
  {
    name: 'Invalid URL',
    screen: true,
    // Joins to a `javascript:` URL, which holds code instead of a page.
    Show: () => <Visit uri={'javascript' + ':alert("runs inside the app")'} />,
  },
];
