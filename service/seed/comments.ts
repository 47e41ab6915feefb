/**
 * Supplies the ready-made comment threads, as a record from post id to the comments under that
 * post. A reply has the same shape as a comment and sits in its parent's `replies`. Times are ages
 * rather than dates, so the threads keep their spacing whenever the data is used. Nothing here
 * sorts the lists, so a new entry has to be put in its place by hand.
 */
export interface SeededComment {
  /** Undefined if the writer has deleted their account. */
  readonly writer?: string;
  /**
   * Fractions stand for minutes: 0.2 is 12 minutes. The values fall within each list, and a
   * reply's is smaller than its parent's. A reply can still be newer than the next top-level
   * comment: one of 41 hours sits under the comment of 70, which comes before the one of 64.
   */
  readonly hoursAgo: number;
  readonly body: string;
  /**
   * Set on single entries, not on whole threads: the hidden comment by `yume_drift` has two
   * replies without the flag.
   */
  readonly isHidden?: boolean;
  /** One of the writer's posts, shown with a reply. */
  readonly picture?: string;
  /**
   * The type allows any depth, but the data stops at one level: no reply has replies of its own.
   */
  readonly replies?: readonly SeededComment[];
}

/** By post, oldest first. */
export const seededComments: Readonly<Record<string, readonly SeededComment[]>> = {
  'hana-guitar': [
    { hoursAgo: 71, body: 'Leaving this here before I go.' },
    {
      writer: 'sora_no_iro',
      hoursAgo: 70,
      body: 'この空の色、大好きです！\n屋上の風まで伝わってきます。 #夕焼け',
      replies: [
        { writer: 'hana_draws', hoursAgo: 69, body: '@sora_no_iro ありがとう！' },
        {
          writer: 'mika.moon',
          hoursAgo: 66,
          body: 'The same roof, a few hours later 🌙',
          picture: 'most-liked',
        },
        { writer: 'neon.alley', hoursAgo: 60, body: 'Needs more rain.', isHidden: true },
        { writer: 'yume_hotaru', hoursAgo: 41, body: 'わかります…！' },
      ],
    },
    {
      writer: 'star_sailor',
      hoursAgo: 64,
      body: '@kaze99 look at this light! I would show @nobody_here too. #sky',
    },
    {
      writer: 'yume_drift',
      hoursAgo: 58,
      body: 'Follow me and I follow back!!',
      isHidden: true,
      replies: [
        { writer: 'tea_and_dragons', hoursAgo: 57, body: 'Not the place for it, friend.' },
        { writer: 'yume_drift', hoursAgo: 56, body: 'Worth a try.' },
      ],
    },
    { writer: 'loud_lantern', hoursAgo: 50, body: 'Mine are better than all of this.' },
    {
      writer: 'hana_draws',
      hoursAgo: 47,
      body: 'Thank you all! It took eleven tries to get the clouds right.',
      replies: [{ writer: 'minji_art', hoursAgo: 30, body: '열한 번의 보람이 있네요 🌸' }],
    },
    { writer: 'yume_kumo', hoursAgo: 26, body: '❤️❤️❤️' },
    {
      writer: 'forest_letters',
      hoursAgo: 20,
      body: 'Two on a rooftop,\nthe town turning on its lamps.\n\nI keep coming back to this one, and each time I find another window with somebody at home in it.',
    },
    { writer: 'yume_iris', hoursAgo: 5, body: 'Which words did you use for the evening?' },
    { writer: 'yume_lurker', hoursAgo: 0.2, body: 'My first comment ever. It is lovely.' },
  ],
  'hana-morning': [{ writer: 'budi.senja', hoursAgo: 3, body: 'Selamat pagi, Mio! 😊' }],
  'most-liked': [
    {
      writer: 'katya_snow',
      hoursAgo: 2,
      body: 'Какая луна! #night',
      replies: [{ writer: 'mika.moon', hoursAgo: 1.5, body: 'Thank you, @katya_snow 🥰' }],
    },
    { writer: 'yume_aoi', hoursAgo: 1, body: '@hana_draws this is the blue I told you about.' },
  ],
  'with-mentions': [{ writer: 'kaze99', hoursAgo: 1, body: '次の航海も呼んでください！' }],
  'sora-no-iro-1': [{ writer: 'hana_draws', hoursAgo: 0.1, body: '今日もきれい。' }],
  'kaze99-1': [{ writer: 'neon.alley', hoursAgo: 0.1, body: 'Those joints! #mecha' }],
  'katya-snow-1': [{ writer: 'zhou_ink', hoursAgo: 0.1, body: '好美的雪。' }],
};
