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
  /** Nothing is drawn for the empty name, nor for one that no icon bears. */
  name?: IconName | '';
};

/** Draws any icon of the app by name, in the colours given or those of the display mode. */
export function SvgIcon(props: SvgIconProps) {
  const theme = usePalette();
  const icon = findIcon(props.name ?? '');
  if (!icon) return null;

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
  const Icon = icon;
  return <Icon {...given} />;
}
