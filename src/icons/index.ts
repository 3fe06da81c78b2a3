export type { IconName } from '#/core/vocabulary/icons';
export { SvgIcon, type SvgIconProps } from './SvgIcon';
