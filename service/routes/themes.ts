import { notFound } from '../answers';
import type { App, Call } from '../http';
import { pageOf } from '../paging';
import { aiModels } from '../seed/ai_models';
import { people } from '../seed/people';
import { type Theme, themes, themeWithId, tutorialThemeIds } from '../seed/themes';
import { posts } from '../world/posts';
import { requireUser } from '../world/sessions';
import { themeSaves } from '../world/theme_saves';
import { namedUser, type User, users } from '../world/users';
import { describeModel } from './inputs';
import { describeCards, drawnSquare } from './theme_cards';

const PAGE_SIZE = 40;

export function register(app: App): void {
  // People who have not posted from any theme get the tutorial's theme first.
  app.get('/v2/picture/themes/trend/', (call) => {
    const { world, query } = call;
    const tutorialId = tutorialThemeIds[Number(query.get('ab_test_index'))] ?? null;
    const isNew = !posts(world)
      .of(requireUser(call).id)
      .some(({ order }) => order.themeId);
    const rank = (theme: Theme) =>
      isNew && theme.id === tutorialId ? Number.MAX_SAFE_INTEGER : themeSaves(world).count(theme);
    const trend = themes.toSorted((a, b) => rank(b) - rank(a));
    return { ...page(call, trend), tutorial_theme_id: tutorialId };
  });

  app.get('/v2/picture/themes/time/', (call) => page(call, themes.toReversed()));

  app.get('/v2/picture/themes/user/', (call) => {
    const { id } = namedUser(call.world, call.query.get('username'));
    return page(call, themes.filter((theme) => authorOf(call, theme)?.id === id).reverse());
  });

  app.get('/v2/picture/themesaves/list/', (call) => {
    const ids = themeSaves(call.world).of(requireUser(call).id);
    return page(
      call,
      ids.flatMap((id) => themeWithId(id) ?? []),
    );
  });

  // The results are an object with numbered keys, not a list.
  app.post('/theme/search/', (call) => {
    requireUser(call);
    const query = call.form.text('query').trim().toLowerCase();
    const found = themes.filter(({ name, words }) =>
      `${name} ${words}`.toLowerCase().includes(query),
    );
    return { theme: { count: found.length, ...found.map((theme) => describe(call, theme)) } };
  });

  // Unlike the lists, this has "save", and a number for "is_save".
  app.post('/theme/get/', (call) => {
    const theme = namedTheme(call);
    const { save_count, is_save, ...described } = describe(call, theme);
    return {
      ...described,
      save: save_count,
      is_save: Number(is_save),
      json: JSON.stringify({ data: describeCards(call, theme) }),
      consumption_ticket: theme.price,
      ai_models: aiModels
        .filter(({ id }) => theme.modelIds.includes(id))
        .map((model) => describeModel(call, model)),
      is_character: theme.hasCharacter,
      beauty_scope: theme.beautyScope,
    };
  });

  app.post('/theme/save/', (call) => {
    const isSaved = themeSaves(call.world).toggle(requireUser(call).id, namedTheme(call).id);
    return { detail: isSaved ? 'save' : 'delete' };
  });
}

/** The theme that the form's "theme_id" names. */
export function namedTheme(call: Call): Theme {
  requireUser(call);
  const theme = themeWithId(call.form.text('theme_id'));
  if (!theme) throw notFound();
  return theme;
}

function page(call: Call, list: readonly Theme[]) {
  requireUser(call);
  const results = pageOf(call, list, PAGE_SIZE).map((theme) => describe(call, theme));
  return { count: list.length, results };
}

function describe(call: Call, theme: Theme) {
  const { world } = call;
  const author = authorOf(call, theme);
  return {
    id: theme.id,
    s3: drawnSquare(call, `${theme.cover}, ${theme.words}`),
    name: theme.name,
    category: theme.category,
    posts: posts(world)
      .all()
      .filter(({ order }) => order.themeId === theme.id).length,
    save_count: themeSaves(world).count(theme),
    is_save: themeSaves(world).of(requireUser(call).id).includes(theme.id),
    author_name: author?.name ?? null,
    author_username: author?.username ?? null,
  };
}

/**
 * Found by e-mail address, which stays the same when the user name changes. A theme outlives its
 * author's account.
 */
function authorOf({ world }: Call, { author }: Theme): User | undefined {
  const seeded = people.find(({ username }) => username === author);
  return seeded && users(world).withEmail(seeded.email);
}
