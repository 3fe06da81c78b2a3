/*
 * Maps the palette to the style names that the date picker reads. A few shared pieces are defined
 * first and then assigned to several names, so a change to one of them shows in the day, month and
 * year views alike.
 */
import { fonts, ms, type Palette } from '#/core/theme';

/** Plain objects: the calendar spreads its styles. */
export function CalendarStyles(palette: Palette) {
  const label = { color: palette.primaryText, fontFamily: fonts.regular, fontSize: ms(14) };
  // `as const` keeps 'center' a literal type; widened to string it would not fit the style types.
  const selector = {
    minHeight: 44,
    justifyContent: 'center',
    marginHorizontal: 2,
    paddingHorizontal: 14,
    backgroundColor: palette.secondaryBackground,
  } as const;
  const selectorLabel = { ...label, fontFamily: fonts.bold };
  const arrow = { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' } as const;
  // The selection swaps the page's text and background colours, so it stands out in both display
  // modes.
  const selected = { backgroundColor: palette.primaryText };
  const selectedLabel = { color: palette.primaryBackground };
  return {
    header: { marginBottom: 8 },
    button_prev: arrow,
    button_next: arrow,
    month_selector: selector,
    year_selector: selector,
    month_selector_label: selectorLabel,
    year_selector_label: selectorLabel,
    weekday_label: { ...label, fontSize: ms(12), color: palette.grey },
    day_label: label,
    month_label: label,
    year_label: label,
    today: { borderWidth: 1, borderColor: palette.borderColor },
    selected,
    selected_month: selected,
    selected_year: selected,
    selected_label: selectedLabel,
    selected_month_label: selectedLabel,
    selected_year_label: selectedLabel,
  };
}
