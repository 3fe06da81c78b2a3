import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { App } from '../app';

/**
 * The web site's pages. Each is the same empty document plus one script of `public/`, which builds on `frame.js`.
 * A new first path segment also goes into the forwarded paths of metro.config.js.
 */
const pages = [
  { paths: ['/chatbot', '/chatbot/:topic'], title: 'Chat', script: 'chatbot' },
  { paths: ['/help-center'], title: 'Help centre', script: 'helpCenter' },
  { paths: ['/open-issue', '/open-issue/:id', '/help-center/:id'], title: 'Your issue', script: 'openIssue' },
  {
    paths: ['/rate-your-experience', '/rate-your-experience/:form'],
    title: 'Rate your experience',
    script: 'rate',
  },
  { paths: ['/contact-us'], title: 'Contact us', script: 'contactUs' },
  { paths: ['/account/orders'], title: 'Orders', script: 'orders' },
  { paths: ['/account/orders/:order/:line'], title: 'Order details', script: 'orderLine' },
  { paths: ['/account/store-orders'], title: 'Store orders', script: 'storeOrders' },
  { paths: ['/account/refunds'], title: 'Refunds', script: 'refunds' },
  { paths: ['/invoice/web-view'], title: 'Invoice', script: 'invoice' },
  { paths: ['/payout/:id'], title: 'Transfer to bank', script: 'payout' },
];

const documentOf = (title: string, script: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>${title} | Quelto</title>
  <link rel="icon" href="data:,">
  <link rel="stylesheet" href="/site/site.css">
  <link rel="stylesheet" href="/site/account.css">
  <script type="module" src="/site/${script}.js"></script>
  <main></main>
</html>`;

export function site(app: App) {
  for (const { paths, title, script } of pages) {
    // A Buffer, because the services' serializer would turn a string into JSON.
    const html = Buffer.from(documentOf(title, script));
    for (const url of paths) {
      app.get(url, (_, reply) =>
        reply
          .type('text/html; charset=utf-8')
          .header('content-security-policy', "frame-ancestors 'self'")
          .send(html),
      );
    }
  }

  for (const file of readdirSync(path.join(__dirname, 'public'))) {
    app.get(`/site/${file}`, (_, reply) => reply.sendFile(`site/public/${file}`, { maxAge: 0 }));
  }

  for (const cut of ['300Light', '700Bold']) {
    app.get(`/site/${cut}.ttf`, (_, reply) => {
      const font = readFileSync(require.resolve(`@expo-google-fonts/outfit/${cut}/Outfit_${cut}.ttf`));
      return reply.type('font/ttf').header('cache-control', 'public, max-age=2592000').send(font);
    });
  }
}
