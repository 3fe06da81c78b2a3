import { startServices } from './services';
import { builtWebApp } from './webApp';

async function start() {
  // A port that is taken shows before the build, not after it.
  await (await startServices()).close();
  const { url } = await startServices({ webFolder: await builtWebApp() });
  process.stdout.write(`Quelto is open at ${url}\n`);
}

start().catch((error: Error) => {
  process.stderr.write(`${error.message}\n`);
  process.exit(1);
});
