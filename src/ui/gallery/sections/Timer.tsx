/*
 * Displays Timer under its label, width and colour options, and Tags on its own. The timer and
 * tags helpers capture props and return padded components. The end times are computed while the
 * examples array is built, at module load, so an example reopened later has less time left instead
 * of starting again.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { DateType } from '#/features/home/types';
import { Tags, type TagsProps } from '#/ui/molecules/Tags/Tags';
import { Timer, type TimerProps } from '#/ui/organisms/Timer/Timer';
import type { Example } from '../types';

const hour = 3_600_000;
/**
 * Negative hours give a past moment: inHours(-1) is an hour before the call, as the expired
 * example needs. inHours(50) is two days and two hours ahead, and inHours(125) lies more than 99
 * hours ahead, hence the three digits.
 */
const inHours = (hours: number) => Date.now() + hours * hour;

const Pill = (props: TimerProps) => (
  <View style={{ paddingVertical: vs(8), paddingHorizontal: s(16) }}>
    <Timer {...props} />
  </View>
);
/**
 * Returns a component instead of an element, so no Timer is created until Show is rendered.
 */
const timer = (props: TimerProps) => () => <Pill {...props} />;
const tags = (props: TagsProps) => () => (
  <View style={{ paddingVertical: vs(8) }}>
    <Tags {...props} />
  </View>
);

export const title = 'Timer and Tags';
export const examples: Example[] = [
  { name: 'Ends, within a day', Show: timer({ endDate: inHours(5), dateType: DateType.END_DATE }) },
  { name: 'Ends, with days', Show: timer({ endDate: inHours(50), showEnds: true }) },
  {
    name: 'Hours only, three digits',
    Show: timer({ endDate: inHours(125), dateType: DateType.END_DATE, showOnlyHrs: true }),
  },
  { name: 'Starts', Show: timer({ endDate: inHours(50), dateType: DateType.START_DATE }) },
  { name: 'Drops', Show: timer({ endDate: inHours(50), showDropsIn: true }) },
  { name: 'No label', Show: timer({ endDate: inHours(50) }) },
  { name: 'A day instead', Show: timer({ showDay: 'in 2 days', showDropsIn: true }) },
  {
    name: 'Home carousel',
    Show: timer({ endDate: inHours(50), dateType: DateType.START_DATE, isHomeCarousal: true }),
  },
  {
    name: 'Narrow',
    ground: 'sand',
    Show: timer({ endDate: inHours(50), removebackground: true }),
  },
  {
    name: 'Narrow, colours swapped',
    Show: timer({ endDate: inHours(50), removebackground: true, flipBckColor: true }),
  },
  {
    name: 'Takes turns with tags',
    Show: timer({ endDate: inHours(50), showEnds: true, tags: ['FLAT 40% OFF', 'MEMBERS FIRST'] }),
  },
  { name: 'Expired: renders nothing', Show: timer({ endDate: inHours(-1) }) },
  { name: 'Tags', Show: tags({ tags: ['FLAT 40% OFF', 'MEMBERS FIRST'] }) },
  { name: 'Tags, narrow', ground: 'sand', Show: tags({ tags: ['40% OFF'], removebackground: true }) },
  {
    name: 'Tags, narrow, colours swapped',
    Show: tags({ tags: ['40% OFF'], removebackground: true, flipBckColor: true }),
  },
];
