import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const tabs: Icons<NamesOf<'tabs'>> = {};
