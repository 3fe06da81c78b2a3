import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const shop: Icons<NamesOf<'shopScenes'>> = {};
