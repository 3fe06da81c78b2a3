import { journey } from './harness';

journey(
  'Starting offline shows an error, and the app recovers when the services are back',
  async ({ page, backend }) => {
    const isApp = (url: URL) => /^\/($|_expo\/|assets\/)/.test(url.pathname);
    const services = (url: URL) => url.origin === backend.url && !isApp(url);
    await page.route(services, (request) => request.abort('connectionrefused'));
    await page.reload();
    const failure = page.getByText('Could not load the content');
    // Two errors: the carousel's and the categories'.
    await failure.nth(1).waitFor();

    await page.unroute(services);
    await page.getByRole('button', { name: 'Refetch' }).first().click();
    await failure.first().waitFor({ state: 'hidden' });
  },
  { mayComplain: /ERR_CONNECTION_REFUSED/ },
);
