/*
 * Builds one promotion name from a tile's place, audience and content, and logs it as an analytics
 * event.
 */
import { addFirebaseEvent, eventName } from '#/core/analytics';
import type { SlideRecord } from './slides';

const membership = { x_only: '_x', non_x_only: '_non_x', all: '' };

type Place = { prefix: string; widget: string };

/** Logs a tile's view or selection. */
export function logPromotion(
  event: 'view_promotion' | 'select_promotion',
  { prefix, widget }: Place,
  { x_visibility = 'all', cta, value }: SlideRecord,
) {
  // Prefix `home`, widget `hero`, `x_only` and cta `sale` give `home_hero_x_sale`.
  const name = `${prefix}_${widget}${membership[x_visibility] ?? ''}_${cta || value}`;
  addFirebaseEvent(eventName[event], {
    creative_name: name,
    promotion_name: name,
    creative_slot: widget,
    items: [{}],
  });
}
