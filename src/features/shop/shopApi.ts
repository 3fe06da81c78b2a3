import { apiEndPoints, send } from '#/net';
import type { ShopList } from './types';

export const fetchShop = (isPlusStore: boolean) =>
  send<ShopList>({ method: 'GET', url: isPlusStore ? `${apiEndPoints.shop}?store=plus` : apiEndPoints.shop });
