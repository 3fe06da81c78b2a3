import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const wallet: Icons<NamesOf<'wallet'>> = {};
