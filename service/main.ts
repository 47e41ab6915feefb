import { startService } from './app';

const port = Number(process.env.PORT ?? 4173);
const { url } = await startService({ port, client: `${import.meta.dirname}/../dist` });
console.log(`Velmora runs at ${url}`);
