import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const creators: Icons<NamesOf<'creators'>> = {};
