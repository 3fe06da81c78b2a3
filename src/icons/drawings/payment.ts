/*
 * Exports an empty record typed by the names of the payment group.
 */
import { type Icons } from '../drawing';
import { type NamesOf } from '../names';

export const payment: Icons<NamesOf<'payment'>> = {};
