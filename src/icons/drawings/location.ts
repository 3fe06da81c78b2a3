/*
 * Exports an empty record typed by the names of the location group.
 */
import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const location: Icons<NamesOf<'location'>> = {};
