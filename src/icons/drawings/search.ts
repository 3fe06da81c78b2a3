import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const search: Icons<NamesOf<'search'>> = {};
