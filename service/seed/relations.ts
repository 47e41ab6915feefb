/*
 * Describes how the seeded people stand to each other: follows, requests, blocks, invitations and
 * limits on who may reach them. Everything refers to people by user name, and only the follows of
 * the dreamers are computed, from the list in people.ts.
 */
import { people } from './people';

/**
 * Keeps the order of `people`, where even positions follow 'hana_draws' and odd ones 'mika.moon'.
 * 'yume_aoi' at 0 and 'yume_kumo' at 10 both have a follow notice for 'hana_draws' in notices.ts,
 * so their positions must stay even.
 */
const dreamers = people
  .map(({ username }) => username)
  .filter((username) => username.startsWith('yume_'));

/** The people whom each person follows, longest first. */
export const seededFollows: Readonly<Record<string, readonly string[]>> = {
  hana_draws: [
    'sora_no_iro',
    'mika.moon',
    'forest_letters',
    'kaze99',
    'neon.alley',
    'minji_art',
    'zhou_ink',
    'katya_snow',
  ],
  velmora_staff: ['hana_draws', 'sora_no_iro'],
  sora_no_iro: ['hana_draws', 'mika.moon', 'kaze99', 'secret_garden'],
  'mika.moon': ['hana_draws', 'sora_no_iro', 'neon.alley', 'star_sailor'],
  forest_letters: ['tea_and_dragons', 'sora_no_iro', 'katya_snow'],
  kaze99: ['sora_no_iro', 'neon.alley'],
  'neon.alley': ['kaze99', 'mika.moon', 'sora_no_iro'],
  minji_art: ['hana_draws', 'sora_no_iro', 'zhou_ink'],
  zhou_ink: ['minji_art', 'forest_letters', 'sora_no_iro'],
  katya_snow: ['forest_letters', 'sora_no_iro', 'mika.moon'],
  'budi.senja': ['hana_draws', 'sora_no_iro', 'star_sailor'],
  tea_and_dragons: ['forest_letters', 'mika.moon', 'sora_no_iro'],
  star_sailor: ['hana_draws', 'sora_no_iro', 'budi.senja', 'tea_and_dragons'],
  secret_garden: ['sora_no_iro', 'forest_letters'],
  ...Object.fromEntries(
    dreamers.map((username, index) => [
      username,
      ['sora_no_iro', index % 2 === 0 ? 'hana_draws' : 'mika.moon'],
    ]),
  ),
};

/**
 * All three go to the one private account. The accepted one is not repeated in `seededFollows`, so
 * this entry is the only trace of that follow.
 */
export const seededFollowRequests = [
  { from: 'tea_and_dragons', to: 'secret_garden', isAccepted: true },
  { from: 'yume_lurker', to: 'secret_garden', isAccepted: false },
  { from: 'mika.moon', to: 'secret_garden', isAccepted: false },
] as const;

/**
 * Goes one way, and neither of the two follows the other in `seededFollows`.
 */
export const seededBlocks = [{ blocker: 'iron_gate', blocked: 'hana_draws' }] as const;

/**
 * 'sora_no_iro' follows this account through `seededFollows` without any request.
 */
export const privateAccounts: readonly string[] = ['secret_garden'];

export const restrictedAccounts: readonly string[] = ['loud_lantern'];

/** People who don't let everybody comment on their posts or mention them. */
export const seededAudiences = {
  katya_snow: { comments: 'PRIVATE' },
  minji_art: { comments: 'FOLLOWING_ONLY' },
  kaze99: { comments: 'FOLLOWING_ONLY' },
  zhou_ink: { mentions: 'FOLLOWING_ONLY' },
} as const;

/** Invitations. One is achieved when the invited person publishes their first post. */
export const seededInvitations = [
  { inviter: 'hana_draws', invitee: 'star_sailor', isAchieved: true, isReceived: true },
  { inviter: 'hana_draws', invitee: 'budi.senja', isAchieved: true, isReceived: false },
  { inviter: 'hana_draws', invitee: 'newcomer', isAchieved: false, isReceived: false },
] as const;

/** People with a linked X account, and how many posts they have shared there today. */
export const seededXLinks: Readonly<Record<string, number>> = { sora_no_iro: 1, 'mika.moon': 5 };
