import { dataFolder, startServices, tryPort } from './services';
import { builtWebApp } from './webApp';

async function start() {
  // Reports a taken port before the slow build.
  await tryPort();
  const { url } = await startServices({ dataFolder, webFolder: await builtWebApp() });
  process.stdout.write(`Quelto is open at ${url}\n`);
}

start().catch((error: Error) => {
  process.stderr.write(`${error.message}\n`);
  process.exit(1);
});
