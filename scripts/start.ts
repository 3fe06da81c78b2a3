import { dataFolder, startServices } from './services';
import { builtWebApp } from './webApp';

async function start() {
  // A trial start, without the data folder, reports a taken port before the slow build.
  await (await startServices()).close();
  const { url } = await startServices({ dataFolder, webFolder: await builtWebApp() });
  process.stdout.write(`Quelto is open at ${url}\n`);
}

start().catch((error: Error) => {
  process.stderr.write(`${error.message}\n`);
  process.exit(1);
});
