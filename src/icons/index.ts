export type { IconName } from '#/core/vocabulary/icons';
export type { IconProps } from './drawing';
export { SvgIcon, type SvgIconProps } from './SvgIcon';
