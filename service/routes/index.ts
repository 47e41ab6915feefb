/*
 * Collects the registration functions of the service's areas in one list and runs them against a
 * single app. The area modules all export their function under the same name, so the imports
 * rename it to keep the areas apart. An import alone adds no routes: a function runs when
 * registerAreas reaches it in the list, so a new area needs both an import and an entry. The list
 * is built once, when the module loads, and is not changed afterwards.
 */
import type { App } from '../http';
import { register as accounts } from './accounts';
import { register as characters } from './characters';
import { register as chatRooms } from './chat_rooms';
import { register as chatting } from './chatting';
import { register as cloud } from './cloud';
import { register as collections } from './collections';
import { register as collectors } from './collectors';
import { register as comments } from './comments';
import { register as contestEntries } from './contest_entries';
import { register as contestRankings } from './contest_rankings';
import { register as contests } from './contests';
import { register as designs } from './designs';
import { register as edits } from './edits';
import { register as generation } from './generation';
import { register as inputs } from './inputs';
import { register as invitations } from './invitations';
import { register as levels } from './levels';
import { register as mailbox } from './mailbox';
import { register as mentions } from './mentions';
import { register as moderation } from './moderation';
import { register as notifications } from './notifications';
import { register as people } from './people';
import { register as personas } from './personas';
import { register as postFeeds } from './post_feeds';
import { register as posts } from './posts';
import { register as privacy } from './privacy';
import { register as profile } from './profile';
import { register as publishing } from './publishing';
import { register as quests } from './quests';
import { register as rankings } from './rankings';
import { register as search } from './search';
import { register as session } from './session';
import { register as settings } from './settings';
import { register as signInWindow } from './sign_in_window';
import { register as sockets } from './sockets';
import { register as status } from './status';
import { register as storage } from './storage';
import { register as themes } from './themes';
import { register as upscales } from './upscales';
import { register as wallet } from './wallet';
import { register as web } from './web';
import { register as xLinks } from './x_links';

/** All areas of the service. */
const areas = [
  accounts,
  characters,
  chatRooms,
  chatting,
  cloud,
  collections,
  collectors,
  comments,
  contestEntries,
  contestRankings,
  contests,
  designs,
  edits,
  generation,
  inputs,
  invitations,
  levels,
  mailbox,
  mentions,
  moderation,
  notifications,
  people,
  personas,
  privacy,
  postFeeds,
  posts,
  profile,
  publishing,
  quests,
  rankings,
  search,
  session,
  settings,
  signInWindow,
  sockets,
  status,
  storage,
  themes,
  upscales,
  wallet,
  web,
  xLinks,
];

/**
 * Passes the same app to the areas one after another in list order, so accounts goes first and
 * xLinks last. Nothing is awaited or collected from the calls, so an area has to finish its
 * registration synchronously. If one throws, the loop ends there and the areas behind it stay
 * unregistered. A second call on the same app would run all the registrations again.
 */
export function registerAreas(app: App): void {
  for (const register of areas) register(app);
}
