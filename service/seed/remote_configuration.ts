/*
 * Produces the flat table of settings that the app reads: versions, switches, prices, limits,
 * addresses and texts. Addresses are built from the `origin` that the caller passes in, and nested
 * tables go through `JSON.stringify`, so a reader has to parse those entries again. `numbered`
 * shapes the tips before they are turned into text, and the labels for characters come from
 * `optionLabels`. Nothing is stored between calls.
 */
import { optionLabels } from './design_options';

/**
 * Leaves out arrays, objects and null on purpose of the format: a table that is put into the
 * result without `JSON.stringify` fails to compile.
 */
export type ConfigurationValue = string | number | boolean;

/**
 * The remote configuration, as the operators would write it. Prices are in diamonds. Tables are
 * JSON texts, since the configuration supports only texts, numbers and booleans.
 */
export function remoteConfiguration(origin: string): Record<string, ConfigurationValue> {
  // Puts the words into the address of a drawn picture, in the same pattern as `DELETED_PICTURE`
  // in notices.ts. The encoding keeps them in one path segment: 'pink sunset, sea' becomes
  // pink%20sunset%2C%20sea. `origin` must not end with a slash, since each address here adds its
  // own.
  const example = (words: string) => `${origin}/drawn/512x512/${encodeURIComponent(words)}.webp`;
  // Some entries have to change together. The model tables `ai_model_required_tickets`,
  // `ai_model_name` and `ai_model_description` share the keys 1 to 5, so a new model needs a row
  // in each. The tip about tickets says "every two hours", which repeats `ticket_interval_hours`
  // in words, and both the tips and the FAQ mention 24 hours for the history. `JSON.stringify`
  // turns the numeric keys into texts, so a parsed table is looked up by "3" and holds numbers or
  // texts as its values.
  return {
    android_latest: '1.0.0',
    android_required: '1.0.0',
    ios_latest: '1.0.0',
    ios_required: '1.0.0',

    is_quest_open: true,
    is_new_history_page_released: true,
    sensitive_feature_available_250319_android: true,
    is_external_id_sign_up_first: false,
    is_two_shot_released: true,
    is_redo_undo_available: true,
    is_character_generate_tutorial_new_version: true,
    is_image_to_character_available: true,
    is_whale_league_available: true,
    is_mention_released_main: true,
    is_x_connect_released: true,
    is_cnet_abolished: false,
    is_related_posts_available: true,
    is_private_account_available: true,
    close_invite_campaign: true,
    theme_tutorial_show_detail_page: true,
    show_history_tutorial: true,
    show_quest_tutorial: true,
    show_level_ticket_tutorial: true,

    t2i_required_diamond: 8,
    price_for_v1_and_v2: 6,
    price_for_pixels_960000_to_1080000: 8,
    two_shot_required_diamonds: 12,
    base_price_for_v1_and_v2_i2i: 6,
    base_price_for_v3_i2i: 8,
    price_for_v3_upscale: 8,
    chat_recovery_diamonds: 10,
    chat_recovery_times: 20,
    rookie_bonus: 30,
    invite_campaign_diamonds: 50,
    ticket_interval_hours: 2,
    ai_model_required_tickets: JSON.stringify({ 1: 1, 2: 1, 3: 1, 4: 2, 5: 2 }),

    max_avatar_generation_count: 5,
    avatar_hours_threshold: 24,
    x_user_post_limit: 5,
    x_app_post_limit: 1000,
    post_detail_pop_ratio: 6,
    style_extraction_scale_default_value: 60,
    sign_up_dialog_explanation: 1,
    generate_2nd_tutorial: 1,
    tutorial_theme_index: 0,

    default_standing_s3: `${origin}/character/default/standing.webp`,
    default_icon_s3: `${origin}/face/default.webp`,
    privacy_policy_url: `${origin}/web/privacy/`,
    terms_of_use_url: `${origin}/web/terms/`,

    beauty_scope_name: '',
    beauty_scope_description: 'How much the picture follows the classic rules of beauty.',
    scope_help_title: 'Aesthetic Scope',
    scope_help_content:
      'A low value keeps a picture rough and personal. A high value smooths light, faces and lines.',
    scope_help_left_example_title: 'Low',
    scope_help_left_example_image: example('rough sketch girl, grey sky, autumn'),
    scope_help_right_example_title: 'High',
    scope_help_right_example_image: example('girl, golden sunset, flowers, sparkles'),

    transfer_description: 'The new picture takes over the colours and the touch of this one.',
    transfer_help_title: 'Style transfer',
    transfer_help_content:
      'Choose up to three pictures whose style you like. What they show is not taken over.',
    transfer_help_left_example_title: 'Style picture',
    transfer_help_left_example_image: example('pink sunset, sea, watercolor'),
    transfer_help_right_example_title: 'Result',
    transfer_help_right_example_image: example('pink sunset, sea, watercolor, girl'),

    image_to_character_notes: JSON.stringify([
      'Use a picture of one person whose face is easy to see.',
      'Only upload pictures that are yours to use.',
      'Small or dark pictures give an uncertain result.',
    ]),
    restrict_reason: JSON.stringify({
      1: 'Posts with content that is not suitable for everyone.',
      2: 'Posts that infringe the rights of others.',
      3: 'Comments that hurt other people.',
      4: 'Spam or advertising.',
    }),
    ai_model_name: JSON.stringify({
      1: 'Velmora 1',
      2: 'Velmora 2',
      3: 'Velmora 3',
      4: 'Velmora 3 Light',
      5: 'Contour',
    }),
    ai_model_description: JSON.stringify({
      1: 'The first one. Soft colours, free sizes.',
      2: 'Clear lines, free sizes.',
      3: 'Our best. Draws two characters at once.',
      4: 'Fast, for quick ideas.',
      5: 'Follows the edges and the depth of a picture.',
    }),
    tips: JSON.stringify({
      rookie: numbered([
        { title: 'Start simple', body: 'Three or four words are enough for a first picture.' },
        {
          title: 'Try a theme',
          body: 'A theme asks a few questions and writes the prompt for you.',
        },
        { title: 'Your character', body: 'Choose your character to see them in every picture.' },
      ]),
      normal: numbered([
        {
          title: 'Light first',
          body: 'Words like "sunset" or "moonlight" change a whole picture.',
        },
        {
          title: 'Leave things out',
          body: 'The negative prompt names what you do not want to see.',
        },
        {
          title: 'Keep it',
          body: 'Pictures stay in the history for 24 hours. Post the best ones.',
        },
        { title: 'Tickets', body: 'Free tickets come back every two hours.' },
      ]),
    }),
    faq: JSON.stringify([
      {
        question: 'How do I get diamonds?',
        answer: 'By opening the app every day, by clearing quests and by rising in level.',
      },
      {
        question: 'Where are my pictures?',
        answer: 'In the history for 24 hours, and on your page once you have posted them.',
      },
      {
        question: 'How do I get into a higher league?',
        answer: 'Leagues go by level. Creating, liking and commenting earn you experience.',
      },
      {
        question: 'Why are some pictures veiled?',
        answer: 'They may be sensitive. To see them, turn the filter off under Privacy.',
      },
    ]),
    character_prompt: optionLabels('en'),
  };
}

/**
 * Turns a list into an object whose keys are the positions as texts, counted from 0: two tips a
 * and b become {"0": a, "1": b}, and an empty list becomes {}. The tips use this shape, while
 * `faq` and `image_to_character_notes` stay plain arrays, so their readers must treat them
 * differently.
 */
export function numbered<T>(entries: readonly T[]): Record<string, T> {
  // Keys follow the position, so inserting a tip at the front renumbers all that come after it.
  // Whole-number keys are listed in ascending order, which keeps the order of the list in the JSON
  // text.
  return Object.fromEntries(entries.map((entry, index) => [String(index), entry]));
}
