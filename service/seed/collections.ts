/**
 * Holds the ready-made picture collections as one constant list: their texts, their owner, the
 * people around them and the posts in them. Runs of numbered post ids come from a small helper,
 * while single ids are written out. People and posts are referred to by username and post id
 * alone, and the compiler accepts any string there, so it won't notice when one is renamed
 * elsewhere.
 */
type Usernames = readonly string[];

export interface SeededCollection {
  readonly id: string;
  readonly name: string;
  readonly caption: string;
  /**
   * Not repeated in `collectors`. A role may occur there several times, because the order of
   * joining has to survive: Quiet Skies has its curators in three groups, 5 + 2 + 1 = 8.
   */
  readonly owner: string;
  /** In the order in which they were added. Open invitations come from the owner. */
  readonly collectors?: readonly (readonly [
    role: 'coOwner' | 'curator' | 'invited' | 'declined',
    usernames: Usernames,
  ])[];
  /** Picture ids, the last added first. */
  readonly posts: readonly string[];
  readonly inviteLink?: string;
}

/**
 * Counts from 1, so `postsOf('mika-moon', 5)` gives `mika-moon-1` to `mika-moon-5`, and as lists
 * start with the last added, `mika-moon-1` is the latest addition. The argument is the id prefix
 * with dashes, not the username `mika.moon`.
 */
const postsOf = (author: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${author}-${index + 1}`);

/** They have all declined and fill a whole page of the list, of which clients show nobody. */
const decliners = 'aoi biscuit cosmos drift ember fuwari garnet hotaru iris juno'
  .split(' ')
  .map((name) => `yume_${name}`);

/** Oldest first. The newcomer and the staff have none. */
export const seededCollections: readonly SeededCollection[] = [
  { id: 'someday', name: 'Someday', caption: '', owner: 'hana_draws', posts: [] },
  {
    id: 'ink-and-paper',
    name: '墨と紙',
    caption: '静かな絵を集めています。',
    owner: 'zhou_ink',
    collectors: [['curator', ['hana_draws', 'minji_art']]],
    posts: ['zhou-ink-1', 'hana-rain'],
  },
  {
    id: 'moonlight',
    name: 'Moonlight',
    caption: 'Everything that happens after dark.',
    owner: 'mika.moon',
    collectors: [
      ['coOwner', ['hana_draws']],
      ['curator', ['star_sailor']],
    ],
    posts: postsOf('mika-moon', 5),
  },
  {
    id: 'night-city',
    name: 'Night City',
    caption: 'Wet streets and bright signs.',
    owner: 'neon.alley',
    collectors: [
      ['curator', ['kaze99']],
      ['invited', ['hana_draws']],
    ],
    posts: postsOf('neon-alley', 6),
  },
  {
    id: 'first-snow',
    name: 'The first snow of every winter that I can remember',
    caption: '',
    owner: 'katya_snow',
    collectors: [['invited', ['hana_draws']]],
    posts: ['katya-snow-1'],
  },
  {
    id: 'deep-woods',
    name: 'Deep Woods',
    caption: 'Moss, mist and small lanterns.',
    owner: 'forest_letters',
    collectors: [['curator', ['tea_and_dragons']]],
    posts: [...postsOf('forest-letters', 4), 'hana-spring'],
    inviteLink: 'into-the-woods',
  },
  {
    id: 'quiet-skies',
    name: 'Quiet Skies',
    caption: 'Clouds worth a second look, gathered with @sora_no_iro and friends. #sky',
    owner: 'hana_draws',
    collectors: [
      ['coOwner', ['sora_no_iro']],
      ['curator', ['mika.moon', 'forest_letters', 'yume_lurker', 'kaze99', 'neon.alley']],
      ['curator', ['minji_art', 'zhou_ink']],
      ['invited', ['budi.senja']],
      ['declined', decliners],
      ['curator', ['katya_snow']],
      ['invited', ['star_sailor']],
    ],
    posts: ['hana-clouds', ...postsOf('sora-no-iro', 44)],
  },
];
