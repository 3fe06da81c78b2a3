/*
 * Exports the commerce icon map, which has no entries here.
 */
import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const commerce: Icons<NamesOf<'commerce'>> = {};
