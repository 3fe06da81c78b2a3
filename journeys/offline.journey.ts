import { journey } from './harness';

journey(
  'A start without the services says so, and goes on when they are back',
  async ({ page, backend }) => {
    const isApp = (url: URL) => /^\/($|_expo\/|assets\/)/.test(url.pathname);
    const services = (url: URL) => url.origin === backend.url && !isApp(url);
    await page.route(services, (request) => request.abort('connectionrefused'));
    await page.reload();
    await page.getByText('Could not load the content').waitFor();

    await page.unroute(services);
    await page.getByRole('button', { name: 'Try again' }).click();
    await page.getByText('Featured categories').waitFor();
  },
  { mayComplain: /ERR_CONNECTION_REFUSED/ },
);
