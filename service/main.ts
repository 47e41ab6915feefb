import { isIPv4 } from 'node:net';
import { startService } from './app';

// An error in a timer or a socket's handler must not stop the service for everybody.
process.on('uncaughtException', (error) => console.error(error));

const port = Number(process.env.PORT ?? 4173);
// Windows' `set HOST=0.0.0.0 && npm start` puts the space into the value.
const host = process.env.HOST?.trim() || '127.0.0.1';
try {
  const { url } = await startService({ port, host, client: `${import.meta.dirname}/../dist` });
  // Browsers look for `localhost` at the IPv6 address first, where another server may answer.
  const name = isIPv4(host) ? host.replace(/^0\.0\.0\.0$/, '127.0.0.1') : 'localhost';
  console.log(`Velmora runs at ${url.replace('localhost', name)}`);
} catch (error) {
  const { code } = error as NodeJS.ErrnoException;
  // Windows reserves some ports, and refuses them with EACCES.
  const isTaken = code === 'EADDRINUSE' || code === 'EACCES';
  console.error(isTaken ? `Port ${port} is taken. PORT sets another one.` : error);
  process.exitCode = 1;
}
