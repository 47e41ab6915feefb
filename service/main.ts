import { startService } from './app';

// An error in a timer or a socket's handler must not stop the service for everybody.
process.on('uncaughtException', (error) => console.error(error));

const port = Number(process.env.PORT ?? 4173);
try {
  const { url } = await startService({
    port,
    host: process.env.HOST,
    client: `${import.meta.dirname}/../dist`,
  });
  console.log(`Velmora runs at ${url}`);
} catch (error) {
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is taken. PORT sets another one.` : error);
  process.exitCode = 1;
}
