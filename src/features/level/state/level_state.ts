import { stateProvider } from '@/state';

/** The user's level with the way to the next one as its fraction; -1 until the service has said it. */
export const levelProvider = stateProvider(() => -1, { name: 'levelProvider', keepAlive: true });
