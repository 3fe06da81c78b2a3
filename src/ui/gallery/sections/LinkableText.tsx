/*
 * Renders one sample text, with a path into the app, a phone link and a web link, under different
 * link settings of LinkableText.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { LinkableText, type LinkableTextProps } from '#/ui/atoms/LinkableText/LinkableText';
import type { Example } from '../types';

const text =
  'Your refund is on its way, see [all refunds](/refunds). It can take three days. Questions? [Call us](tel:+918000000000) or read [how refunds work](https://www.quelto.example/refunds).';
/**
 * The spread comes last, so an example may replace the text or the variant as well as add flags.
 */
const Shown = (props: LinkableTextProps) => (
  <View style={{ paddingHorizontal: s(16), paddingVertical: vs(8) }}>
    <LinkableText text={text} variant="textLight12" {...props} />
  </View>
);

export const title = 'LinkableText';
export const examples: Example[] = [
  { name: 'With links', Show: () => <Shown /> },
  {
    name: 'Only links into the app, not underlined',
    Show: () => <Shown showOnlyInternalLinks removeUnderline />,
  },
  { name: 'Without its links', Show: () => <Shown hideLinkText /> },
];
