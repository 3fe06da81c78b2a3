import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';
import { programs } from './programs';
import { dataFolder, port, startServices } from './services';

/** This computer's address for a phone in the same network. */
const computer =
  Object.values(networkInterfaces())
    .flat()
    .find((each) => each?.family === 'IPv4' && !each.internal)?.address ?? 'localhost';

async function develop() {
  await startServices({ dataFolder, host: '0.0.0.0' });
  const expo = spawn(process.execPath, [programs.expo, 'start', ...process.argv.slice(2)], {
    stdio: 'inherit',
    env: {
      ...process.env,
      EXPO_PUBLIC_SERVICES_URL: process.env.EXPO_PUBLIC_SERVICES_URL || `http://${computer}:${port}`,
    },
  });
  expo.on('exit', (code) => process.exit(code ?? 1));
  // The services end the process if another shop uses their data.
  process.on('exit', () => expo.kill());
}

develop();
