import { addFirebaseEvent, eventName } from '#/core/analytics';

type PromotedItem = { item_id?: number | string; item_name?: string; item_type?: string };

type Promotion = {
  /** Source screen and target, joined by "_". */
  name: string;
  /** The section that showed it. */
  slot: string;
  item?: PromotedItem;
};

const parameters = ({ name, slot, item = {} }: Promotion) => ({
  creative_name: name,
  creative_slot: slot,
  promotion_name: name,
  items: [item],
});

/** A tile, a card or a rail came into view. */
export const logPromotionView = (promotion: Promotion) =>
  addFirebaseEvent(eventName.view_promotion, parameters(promotion));

export const logPromotionChoice = (promotion: Promotion) =>
  addFirebaseEvent(eventName.select_promotion, parameters(promotion));
