/*
 * Shows `Collapsible` alone and inside `CollapsibleGroup`. Neither keeps the state that matters
 * here: `section` holds whether a single one is open, and `Filters` holds which lists are shown in
 * full. Most examples are made by `section` when the module loads; `Inverted` has to wait for the
 * palette.
 */
import { useState } from 'react';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Text } from '#/ui/atoms/Text/Text';
import { Collapsible, type CollapsibleProps } from '#/ui/molecules/Collapsible/Collapsible';
import { CollapsibleGroup } from '#/ui/organisms/CollapsibleGroup/CollapsibleGroup';
import type { Example } from '../types';

const answer =
  'Unworn, with its tags, within 15 days. We pick it up at your door and refund it the day it reaches us.';

/**
 * Makes a component with its own state from a set of props. `isExpanded` in the props is only the
 * starting value; after that the state, which is spread later, decides.
 */
const section = (props: Partial<CollapsibleProps>) => () => {
  const [isExpanded, setExpanded] = useState(props.isExpanded ?? false);
  return (
    <Collapsible {...props} isExpanded={isExpanded} callback={() => setExpanded(!isExpanded)}>
      <Text variant="textLight14" style={props.titleColor && { color: props.titleColor }}>
        {answer}
      </Text>
    </Collapsible>
  );
};

/**
 * Eleven colours, one more than a shortened list shows, so this facet has something left to
 * unfold.
 */
const colours = ['Black', 'White', 'Navy', 'Olive', 'Sand', 'Rust', 'Sky', 'Grey', 'Wine', 'Teal', 'Brown'];
/**
 * Pairs of name and values; `titleKey={0}` below points at the name.
 */
const facets: [string, string[]][] = [
  ['color', colours],
  ['occassion', ['Office', 'Wedding']],
  ['price', ['Under ₹999']],
];

function Filters({ accordion }: { accordion: boolean }) {
  // Keyed by facet title. A missing entry counts as shortened, so the first toggle of `color` sets
  // it to true and brings the eleventh value into view.
  const [all, setAll] = useState<Record<string, boolean>>({});
  // Each callback singles out one facet: `occassion` gets a count of 2 and the others 0, and
  // `price` is the one not expanded by default. The spelling must match the one in `facets`.
  return (
    <CollapsibleGroup
      data={facets}
      titleKey={0}
      accordion={accordion}
      titleVariant="textMedium14"
      expandedTitleVariant="textBold14"
      isAnimatedTitle={false}
      displayCount
      getCount={([name]) => (name === 'occassion' ? 2 : 0)}
      expandByDefault
      getExpandedByDefault={([name]) => name !== 'price'}
      isViewAll
      expandedLists={all}
      toggleExpandList={(title) => setAll({ ...all, [title]: !all[title] })}
    >
      {([, values], isListExpanded) =>
        (isListExpanded ? values : values.slice(0, 10)).map((value) => (
          <Text key={value} variant="textLight14" style={{ paddingVertical: vs(4) }}>
            {value}
          </Text>
        ))
      }
    </CollapsibleGroup>
  );
}

function Inverted() {
  const palette = usePalette();
  // Built while rendering because the colours come from a hook. The open state lives inside the
  // result, so toggling it does not render `Inverted` again.
  const Section = section({
    title: 'Your earnings',
    isExpanded: true,
    usePlusMinus: false,
    backgrdColor: palette.sand,
    titleColor: palette.black,
    containerStyle: { paddingBottom: s(1) },
  });
  return <Section />;
}

export const title = 'Collapsible';
export const examples: Example[] = [
  { name: 'Closed, with a count', Show: section({ title: 'Expiring soon', count: 7 }) },
  { name: 'Open from the start', Show: section({ title: 'Returns and exchange', isExpanded: true }) },
  {
    name: 'A long question opens by itself, its title stays',
    Show: section({
      title: 'Can I return something that I bought in one of your stores by post?',
      expandedByDefault: true,
      isAnimatedTitle: false,
      isUpperCase: false,
    }),
  },
  { name: 'Arrows and colours of its own', Show: Inverted },
  { name: 'A group of filters', Show: () => <Filters accordion={false} /> },
  { name: 'An accordion', Show: () => <Filters accordion /> },
];
