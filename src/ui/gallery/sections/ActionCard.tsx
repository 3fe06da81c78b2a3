/*
 * Shows `ActionCard` with counters below it, so that a press on the card can be told from a press
 * on its copy button. The examples differ only in the props that they hand to `Counted`, which
 * supplies both callbacks.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { ActionCard, type ActionCardProps } from '#/ui/atoms/ActionCard/ActionCard';
import { Text } from '#/ui/atoms/Text/Text';
import type { Example } from '../types';

function Counted(props: ActionCardProps) {
  // Both counts share one object, so each updater must carry the other count over. The callbacks
  // stand after the spread props, which therefore cannot replace the counting.
  const [counts, setCounts] = useState({ card: 0, copy: 0 });
  return (
    <View style={{ padding: s(16), gap: vs(8) }}>
      <ActionCard
        {...props}
        onPress={() => setCounts(({ card, copy }) => ({ card: card + 1, copy }))}
        copyCallback={() => setCounts(({ card, copy }) => ({ card, copy: copy + 1 }))}
      />
      <Text variant="textLight12">
        card {counts.card}, copy {counts.copy}
      </Text>
    </View>
  );
}

export const title = 'ActionCard';
export const examples: Example[] = [
  {
    name: 'Plain',
    ground: 'secondaryBackground',
    Show: () => <Counted title="Payouts" description="How and when your earnings reach your bank account" />,
  },
  {
    name: 'With an icon and a copy button',
    ground: 'secondaryBackground',
    // `copyDescription` is set here and in the long example, but not in the plain one, where the
    // copy count has no button to raise it.
    Show: () => (
      <Counted title="Write to us" description="squad@quelto.example" iconName="EmailSvg" copyDescription />
    ),
  },
  {
    name: 'A long description',
    ground: 'secondaryBackground',
    Show: () => (
      <Counted
        title="Everything about gigs"
        description="What a gig is, who may apply, what the shop expects of a film, when it is published and what happens after that, in a text that is too long for the card"
        copyDescription
      />
    ),
  },
];
