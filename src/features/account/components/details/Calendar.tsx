import dayjs from 'dayjs';
import { View } from 'react-native';
import DateTimePicker from 'react-native-ui-datepicker';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { CalendarStyles } from './CalendarStyles';

/** Dates are "YYYY-MM-DD"; "" is none. */
type Props = { date: string; onChange: (date: string) => void };

const chevron = <SvgIcon name={svgIconsName.ChevronRightSvg} width={36} height={36} />;

const components = {
  IconPrev: <View style={{ transform: [{ scaleX: -1 }] }}>{chevron}</View>,
  IconNext: chevron,
};

/** The only importer of the calendar package, which is large: load this file lazily. */
export function Calendar({ date, onChange }: Props) {
  return (
    <DateTimePicker
      mode="single"
      date={date ? dayjs(date) : undefined}
      onChange={(picked) => onChange(dayjs(picked.date).format('YYYY-MM-DD'))}
      containerHeight={308}
      components={components}
      styles={CalendarStyles(usePalette())}
    />
  );
}
