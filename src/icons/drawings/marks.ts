import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const marks: Icons<NamesOf<'marks'>> = {};
