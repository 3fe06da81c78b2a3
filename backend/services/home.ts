import { type FastifyInstance } from 'fastify';
import { type AppUpdate, type HomeBanners } from '#/features/home/types';
import { type World } from '../world';

export function home(app: FastifyInstance, world: World) {
  const { shop } = world;

  app.get('/admin/v5/home/carousel/', () => shop.hero);
  app.get('/admin/v1/home/plus-store/carousel/', () => shop.hero_plus);
  app.get('/admin/v4/home/featured-category/', () => shop.categories);
  app.get('/admin/v1/home/plus-store/featured-category/', () => shop.categories_plus);
  app.get('/admin/v1/public/message-bar', () => ({ data: shop.message_bar }));

  app.get('/admin/v1/home/static/banners', (): { data: HomeBanners } => ({
    data: { ...shop.banners, quick_com_info: shop.quick_com_info },
  }));

  app.get('/main/home/app-update/v2', (): { data: Record<'android' | 'ios', AppUpdate> } => {
    const { hard, soft } = world.appVersion;
    const versions = { hard: { update_version: hard }, soft: { update_version: soft } };
    return { data: { android: versions, ios: versions } };
  });
}
