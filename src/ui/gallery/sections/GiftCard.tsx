/*
 * Shows the `GiftCard` strip alone and together with the modal that it opens.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { GiftCard } from '#/features/giftCards/components/GiftCard';
import { GiftCardModal } from '#/features/giftCards/components/GiftCardModal';
import type { Example } from '../types';

function StripAndSheet() {
  // Starts open, so the modal is visible at once; after closing it, a press on the strip brings it
  // back.
  const [isOpen, setOpen] = useState(true);
  return (
    <View style={{ flex: 1 }}>
      <GiftCard callback={() => setOpen(true)} />
      <GiftCardModal isOpen={isOpen} closeModal={() => setOpen(false)} />
    </View>
  );
}

export const title = 'GiftCard';
export const examples: Example[] = [
  { name: 'The strip', Show: () => <GiftCard callback={() => {}} /> },
  { name: 'The strip opens GiftCardModal', screen: true, Show: StripAndSheet },
];
