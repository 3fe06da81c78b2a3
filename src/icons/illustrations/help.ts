import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const help: Icons<NamesOf<'helpScenes'>> = {};
