import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const controls: Icons<NamesOf<'controls'>> = {};
