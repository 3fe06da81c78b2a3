import type { AddressInfo } from 'node:net';
import fastifyStatic from '@fastify/static';
import type { FastifyRequest } from 'fastify';
import { createApp, reportFailure } from './app';
import { cors } from './cors';
import { faults } from './faults';
import { map } from './map';
import { media } from './media';
import { serializeResponse } from './media/pictures';
import { uploads } from './media/uploads';
import { originOf } from './origin';
import { phonePage } from './phone';
import { deskMoves } from './phone/desks';
import { account } from './services/account';
import { addresses } from './services/addresses';
import { afterSales } from './services/afterSales';
import { auth } from './services/auth';
import { bag } from './services/bag';
import { capsules } from './services/capsules';
import { captcha } from './services/captcha';
import { checkout } from './services/checkout';
import { club } from './services/club';
import { coins } from './services/coins';
import { coupons } from './services/coupons';
import { creatorKyc } from './services/creatorKyc';
import { creatorRegistration } from './services/creatorRegistration';
import { delivery } from './services/delivery';
import { gateway } from './services/gateway';
import { giftCards } from './services/giftCards';
import { gigs } from './services/gigs';
import { home } from './services/home';
import { imageSearch } from './services/imageSearch';
import { links } from './services/links';
import { listing } from './services/listing';
import { marketing } from './services/marketing';
import { membership } from './services/membership';
import { nps } from './services/nps';
import { orders } from './services/orders';
import { ownReviews } from './services/ownReviews';
import { phone } from './services/phone';
import { places } from './services/places';
import { product } from './services/product';
import { providerPages } from './services/providerPages';
import { refunds } from './services/refunds';
import { remoteConfig } from './services/remoteConfig';
import { reviews } from './services/reviews';
import { sale } from './services/sale';
import { stores } from './services/stores';
import { support } from './services/support';
import { site } from './site';
import { accountApi } from './site/accountApi';
import { webApp } from './webApp';
import { createWorld, type WorldOptions } from './world';

export type BackendOptions = WorldOptions & {
  /** 0, the default, takes any free port. */
  port?: number;
  /** Localhost by default; "0.0.0.0" accepts phones on the same network. */
  host?: string;
  /** The app built for the browser, served at `/`. */
  webFolder?: string;
};

const services = [
  home,
  capsules,
  sale,
  listing,
  product,
  reviews,
  ownReviews,
  nps,
  imageSearch,
  links,
  delivery,
  addresses,
  places,
  stores,
  map,
  captcha,
  auth,
  account,
  bag,
  club,
  coins,
  coupons,
  checkout,
  orders,
  afterSales,
  gateway,
  giftCards,
  providerPages,
  membership,
  creatorRegistration,
  creatorKyc,
  gigs,
  support,
  site,
  accountApi,
  refunds,
  marketing,
  remoteConfig,
  media,
  uploads,
  phone,
  deskMoves,
  phonePage,
];

const keptRequests = 500;

/** GET routes that show or change a shopper's records without a token. */
const openRecords = /^\/(phone\/api|main\/auth|providers\/simpl|site\/api\/payouts|creator-|go\/)/;
/** Public lists whose query is the body of a POST. */
const postedQueries = /\/(quelto-it|find-in-store|search_by_image)\/?$/;

/** Pages, images and public lists. They change nothing, so a full disk does not stop them. */
function isPublic({ method, isPersonal, routeOptions: { url = '' } }: FastifyRequest) {
  if (isPersonal) return false;
  return method === 'POST'
    ? postedQueries.test(url)
    : /GET|HEAD|OPTIONS/.test(method) && !openRecords.test(url);
}

/** Starts the stand-in services. Tests set up state through `world`. */
export async function startBackend({
  port = 0,
  host = 'localhost',
  webFolder,
  ...options
}: BackendOptions = {}) {
  const world = createWorld(options);
  // A data folder that cannot be written fails the start, not the first request.
  world.save();
  const app = createApp();

  cors(app);
  app.addHook('onRequest', async (request, reply) => {
    reply.header('content-type', 'application/json; charset=utf-8');
    reply.serializer((body) => {
      // A cache must not hand out URLs that another client's headers have shaped.
      reply.header('vary', 'x-forwarded-host, x-forwarded-proto');
      return serializeResponse(body, originOf(request));
    });
  });
  // Saves before the response leaves. A failed write turns it into a 500.
  app.addHook('onSend', async (request, reply, payload) => {
    if (reply.statusCode >= 500 || isPublic(request)) return payload;
    try {
      world.save();
      return payload;
    } catch (error) {
      // Not thrown: Fastify calls the error handler once a request, and a refusal comes from there.
      reply.code(500).type('application/json; charset=utf-8');
      return JSON.stringify(reportFailure(request, error));
    }
  });
  const asked: string[] = [];
  app.addHook('onRequest', async ({ method, url }) => {
    asked.push(`${method} ${url}`);
    if (asked.length > keptRequests) asked.shift();
  });
  const { fail, heal } = faults(app);

  await app.register(fastifyStatic, { root: __dirname, serve: false, maxAge: '30d' });
  for (const service of services) service(app, world);
  if (webFolder) webApp(app, webFolder);

  await app.listen({ port, host });
  const address = app.server.address() as AddressInfo;
  // The wildcard addresses cannot be opened.
  const name = ['0.0.0.0', '::'].includes(address.address) ? 'localhost' : host;
  return {
    url: `http://${name.includes(':') ? `[${name}]` : name}:${address.port}`,
    world,
    fail,
    heal,
    /** The latest requests, oldest first: "GET /main/users/user/v3". */
    asked,
    close: () => app.close(),
  };
}

export type Backend = Awaited<ReturnType<typeof startBackend>>;
