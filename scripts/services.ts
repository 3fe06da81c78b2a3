import { type BackendOptions, startBackend } from '../backend';

export const port = Number(process.env.PORT || 8080);

const reasons: Record<string, string> = {
  EADDRINUSE: `Port ${port} is taken. Choose another one with the variable PORT.`,
  EACCES: `Port ${port} is not allowed here. Choose another one with the variable PORT.`,
  ERR_SOCKET_BAD_PORT: `PORT must be a number from 0 to 65535, not "${process.env.PORT}".`,
};

/** Starts the services for a person, who is told in one line why that did not work. */
export async function startServices(options: Omit<BackendOptions, 'port'> = {}) {
  try {
    return await startBackend({ ...options, port });
  } catch (error) {
    const reason = reasons[(error as NodeJS.ErrnoException).code ?? ''];
    if (!reason) throw error;
    process.stderr.write(`${reason}\n`);
    process.exit(1);
  }
}
