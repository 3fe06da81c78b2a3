export type { IconProps } from './drawing';
export type { IconName } from './names';
export { SvgIcon, type SvgIconProps } from './SvgIcon';
