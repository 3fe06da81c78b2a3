import type { App } from '../app';

/** The page that shows the app in a phone frame, with messages and staff controls beside it. */
export function phonePage(app: App) {
  for (const [path, file] of [
    ['/phone', 'index.html'],
    ['/phone/phone.css', 'phone.css'],
    ['/phone/phone.js', 'phone.js'],
  ]) {
    app.get(path, (_, reply) =>
      reply
        .header('content-security-policy', "frame-ancestors 'self'")
        .sendFile(`phone/${file}`, { maxAge: 0 }),
    );
  }
}
