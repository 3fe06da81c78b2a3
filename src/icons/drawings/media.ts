/*
 * Exports an empty record typed by the names of the media group.
 */
import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const media: Icons<NamesOf<'media'>> = {};
