import type { App } from '../http';
import { register as accountWindow } from './account_window';
import { register as cloud } from './cloud';
import { register as session } from './session';
import { register as settings } from './settings';
import { register as sockets } from './sockets';
import { register as status } from './status';
import { register as storage } from './storage';

/** Every area of the service, one line each. */
const areas = [accountWindow, settings, status, session, storage, sockets, cloud];

export function registerAreas(app: App): void {
  for (const register of areas) register(app);
}
