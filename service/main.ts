import { startService } from './app';

const port = Number(process.env.PORT ?? 4173);
try {
  const { url } = await startService({ port, client: `${import.meta.dirname}/../dist` });
  console.log(`Velmora runs at ${url}`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. PORT sets another one.`);
  process.exitCode = 1;
}
