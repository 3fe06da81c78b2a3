import type { App } from '../../app';
import type { World } from '../../world';
import { Refusal } from '../../world/refusal';
import { applicationRoutes } from './applications';
import { earningsRoutes } from './earnings';
import { feedRoutes } from './feed';
import { gigOrderRoute } from './gigOrder';
import { helpRoutes } from './help';
import { payoutPages } from './payoutPages';
import { shortLinkRoutes } from './shortLinks';

const routes = [
  applicationRoutes,
  feedRoutes,
  shortLinkRoutes,
  earningsRoutes,
  payoutPages,
  helpRoutes,
  gigOrderRoute,
];

/** The creators programme after registration. */
export function gigs(app: App, world: World) {
  app.register(async (scope: App) => {
    // The creators screens read a refusal's text from `error`. The app's own handler sends the response.
    scope.setErrorHandler((error) => {
      if (error instanceof Refusal) error.fields.error = error.message;
      throw error;
    });
    for (const add of routes) add(scope, world);
  });
}
