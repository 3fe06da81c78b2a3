import { readFileSync } from 'node:fs';
import path from 'node:path';
import {
  type HomeBanners,
  type MessageBar,
  type PromoTile,
  type QuickDeliveryInfo,
} from '#/features/home/types';

/**
 * The data files as they are written. Pictures are named, not addressed: "product/7183631/front" or
 * "scene/hero-sale"; whoever sends them out turns the name into an address (see `media/pictures.ts`).
 */
export type Shop = {
  message_bar: MessageBar[];
  hero: PromoTile[];
  hero_plus: PromoTile[];
  categories: PromoTile[];
  categories_plus: PromoTile[];
  banners: Omit<HomeBanners, 'quick_com_info'>;
  quick_com_info: QuickDeliveryInfo;
  /** Values of the remote configuration that differ from what the app brings along. */
  remote_config: Record<string, unknown>;
  /** The app's own pictures by their path under the app-assets or the store-files address. */
  fixed_media: Record<string, string>;
};

const read = (name: string): unknown =>
  JSON.parse(readFileSync(path.join(__dirname, 'goods', `${name}.json`), 'utf8'));

export const readShop = () => read('shop') as Shop;
