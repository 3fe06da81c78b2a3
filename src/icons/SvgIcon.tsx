/*
 * Looks an icon up by name, fills in defaults and renders it. Icons stored as data go through
 * DrawnIcon and component icons are rendered directly, both with the same props and the current
 * palette.
 */
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import type { IconName } from '#/core/vocabulary/icons';
import { DrawnIcon } from './DrawnIcon';
import type { IconProps } from './drawing';
import { findIcon } from './families';

const defaultHeight = vs(24);
const defaultWidth = s(24);
const defaultOpacity = 1;

export type SvgIconProps = IconProps & {
  /** An empty or unknown name renders nothing. */
  name?: IconName | '';
};

/** Renders an icon by name, in the given colours or the theme's. */
export function SvgIcon(props: SvgIconProps) {
  // The hook must run before the early return, since React needs the same hooks on each render.
  const theme = usePalette();
  const icon = findIcon(props.name ?? '');
  if (!icon) return null;

  // `||` makes 0 count as not given, so a height of 0 becomes vs(24).
  const given = {
    primaryColor: props.primaryColor,
    secondaryColor: props.secondaryColor,
    tertiaryColor: props.tertiaryColor,
    strokeWidth: props.strokeWidth,
    height: props.height || defaultHeight,
    width: props.width || defaultWidth,
    opacity: props.opacity || defaultOpacity,
    text: props.text,
    theme,
  };
  if (typeof icon === 'object') return <DrawnIcon drawing={icon} {...given} />;
  // JSX takes a lowercase tag for a native element, hence the capitalised alias.
  const Icon = icon;
  return <Icon {...given} />;
}
