/*
 * Shows SearchBar as a field and as a non-editable link, and the voice search modal with a button
 * to open it again.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SearchBar } from '#/features/search/components/SearchBar/SearchBar';
import { VoiceToTextModal } from '#/features/search/components/VoiceToTextModal/VoiceToTextModal';
import { TextButton } from '#/ui';
import type { Example } from '../types';

/**
 * The modal starts open; onClose clears visible and the button sets it, so it can be opened
 * repeatedly within one mount.
 */
function Voice() {
  const [visible, setVisible] = useState(true);
  return (
    <View style={{ flex: 1 }}>
      <TextButton title="Search by voice" onPress={() => setVisible(true)} />
      <VoiceToTextModal visible={visible} onClose={() => setVisible(false)} />
    </View>
  );
}

export const title = 'SearchBar';
export const examples: Example[] = [
  { name: 'To type in', Show: () => <SearchBar color="#888" defaultValue="white shirt" /> },
  { name: 'Link to the search page', ground: 'black', Show: () => <SearchBar editable={false} /> },
  { name: 'VoiceToTextModal', screen: true, Show: Voice },
];
