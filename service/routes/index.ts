import type { App } from '../http';
import { register as accounts } from './accounts';
import { register as characters } from './characters';
import { register as cloud } from './cloud';
import { register as contests } from './contests';
import { register as generation } from './generation';
import { register as inputs } from './inputs';
import { register as mailbox } from './mailbox';
import { register as notifications } from './notifications';
import { register as profile } from './profile';
import { register as quests } from './quests';
import { register as session } from './session';
import { register as settings } from './settings';
import { register as signInWindow } from './sign_in_window';
import { register as sockets } from './sockets';
import { register as status } from './status';
import { register as storage } from './storage';
import { register as wallet } from './wallet';
import { register as web } from './web';

/** Every area of the service, one line each. */
const areas = [
  accounts,
  characters,
  cloud,
  contests,
  generation,
  inputs,
  mailbox,
  notifications,
  profile,
  quests,
  session,
  settings,
  signInWindow,
  sockets,
  status,
  storage,
  wallet,
  web,
];

export function registerAreas(app: App): void {
  for (const register of areas) register(app);
}
