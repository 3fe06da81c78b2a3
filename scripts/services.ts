import { once } from 'node:events';
import { createServer } from 'node:net';
import { resolve } from 'node:path';
import { type BackendOptions, startBackend } from '../backend';
import { root } from './programs';

export const port = Number(process.env.PORT || 8080);
const host = process.env.HOST || 'localhost';

/** Holds what shoppers made. Delete it, with the services stopped, to get the first-day shop. */
export const dataFolder = resolve(root, process.env.DATA_FOLDER || '.data');

const wrongHost = `HOST must be an address of this machine, not "${host}".`;

const reasons: Record<string, string> = {
  EADDRINUSE: `Port ${port} is taken. Choose another one with the variable PORT; a second shop needs its own DATA_FOLDER, too.`,
  EACCES: `Port ${port} is not allowed here. Choose another one with the variable PORT.`,
  ERR_SOCKET_BAD_PORT: `PORT must be a number from 0 to 65535, not "${process.env.PORT}".`,
  EADDRNOTAVAIL: wrongHost,
  ENOTFOUND: wrongHost,
  EAI_AGAIN: wrongHost,
};

/** Exits with a one-line reason if `PORT`, `HOST` or the data folder cannot be used. */
async function orExit<Result>(start: () => Promise<Result>) {
  try {
    return await start();
  } catch (error) {
    const { code = '', path, message } = error as NodeJS.ErrnoException;
    // An error with a path is about the data folder, not the port or host.
    const reason = path ? message : reasons[code];
    if (!reason) throw error;
    process.stderr.write(`${reason}\n`);
    process.exit(1);
  }
}

/**
 * Exits with the reason if the services could not listen. It answers nobody: an open app would take the 401 of a shop
 * without its data for the end of the session.
 */
export const tryPort = (address = host) =>
  orExit(async () => {
    const trial = createServer((socket) => socket.destroy()).listen({ port, host: address });
    await once(trial, 'listening');
    trial.close();
    await once(trial, 'close');
  });

/** Starts the services, or exits with the reason. */
export async function startServices(given: Omit<BackendOptions, 'port'>) {
  // Before anything is written to the data of a shop that already runs there.
  await tryPort(given.host);
  return orExit(() =>
    startBackend({
      host,
      ...given,
      port,
      onMessage: ({ to, text }) => process.stdout.write(`Message to ${to}: ${text}\n`),
    }),
  );
}
