/*
 * Runs the theme features against a test client that is started and signed in anew for each test.
 * A test first tells the client which path should fail or lose its answer, then calls the same
 * functions as the app, and at last compares the providers or the recorded request bodies. The
 * bookmark tests look at the theme itself and at the lists that contain it, since these must
 * agree. The tests of generation share one helper that goes from the loaded theme to the request
 * that was sent.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { requestedPicture } from '@/features/gen_common/domain/requested_picture';
import { beginOrder } from '@/features/gen_common/state/picture_order';
import { en } from '@/gen_l10n/en';
import type { BuildContext } from '@/router';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { answeredQuestions, shownCards, type ThemeAnswer } from './domain/theme_cards';
import { fallbackModel } from './domain/theme_form';
import { tutorialSchedule } from './domain/tutorial_schedule';
import { prepareThemePicture } from './presentation/generate/prepare_theme_picture';
import { getTheme } from './presentation/open_theme';
import { genThemeProvider } from './state/gen_theme';
import { bookmarkTheme } from './state/theme_bookmarks';
import { savedGenThemesProvider, trendGenThemesProvider } from './state/theme_lists';

const seasons = '1';
const withoutModels = '4';

let client: TestClient;

beforeEach(async () => {
  client = await startTestClient([override(amplitudeServiceProvider, { logEvent() {} } as never)]);
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

// `isSaved` is what the service ends with, not what the last tap asked for: two taps with one
// failure still end as saved. A lost answer changes nothing in the outcome, so its rows expect the
// same as those without a loss.
test.each([
  { taps: 1, failures: 0, lost: 0, isSaved: true },
  { taps: 1, failures: 1, lost: 0, isSaved: false },
  { taps: 1, failures: 0, lost: 1, isSaved: true },
  { taps: 2, failures: 0, lost: 0, isSaved: false },
  { taps: 2, failures: 1, lost: 0, isSaved: true },
  { taps: 2, failures: 0, lost: 1, isSaved: false },
])(
  'after $taps taps, $failures failures and $lost lost answers, all show what the service has',
  async ({ taps, failures, lost, isSaved }) => {
    const { ref } = client;
    const lists = [trendGenThemesProvider, savedGenThemesProvider];
    // Waits until neither list is empty. The saved list must therefore hold some other theme too,
    // or the rows that end as not saved would time out here.
    const loaded = () =>
      vi.waitFor(() => {
        for (const list of lists) expect(ref.read(list).items).not.toEqual([]);
      });
    for (const list of lists) ref.listen(list, () => {});
    ref.listen(genThemeProvider(seasons), () => {});
    const { saveCount } = await ref.future(genThemeProvider(seasons));
    await loaded();
    // Relies on the theme under test being the first one in the trend list.
    const inList = () => ref.read(trendGenThemesProvider).items[0];

    if (failures > 0) client.answer('/theme/save/', 500);
    if (lost > 0) client.loseAnswer('/theme/save/');
    const toggles = [bookmarkTheme(ref, seasons, true)];
    // One microtask is enough for the tap to show. The list must already have the higher count
    // here, before the service's answer is awaited, even in the rows where the save then fails.
    await Promise.resolve();
    expect(inList()).toMatchObject({ isSaved: true, saveCount: saveCount + 1 });
    // The first save isn't awaited, so the second tap comes while it may still be under way.
    if (taps > 1) toggles.push(bookmarkTheme(ref, seasons, false));
    await Promise.all(toggles);
    await loaded();

    // The theme starts as not saved, so a count of 7 must end as 8 when saved and as 7 otherwise.
    const shown = { isSaved, saveCount: saveCount + Number(isSaved) };
    expect([inList(), ref.read(genThemeProvider(seasons)).value]).toMatchObject([shown, shown]);
    expect(ref.read(savedGenThemesProvider).items.some(({ themeId }) => themeId === seasons)).toBe(
      isSaved,
    );
  },
);

test('a theme whose removal from the saved ones is refused still shows as saved', async () => {
  const { ref } = client;
  const theme = genThemeProvider(seasons);
  ref.listen(theme, () => {});
  await ref.future(theme);
  await bookmarkTheme(ref, seasons, true);
  // Set after the first call has finished, so that the refusal hits the removal and not the save
  // before it.
  client.answer('/theme/save/', 404);
  await bookmarkTheme(ref, seasons, false);
  await Promise.resolve();
  expect(ref.read(theme).value?.isSaved).toBe(true);
});

/**
 * Loads the theme, prepares the order from the given answers, sends it and returns the body of the
 * latest create request. The overlay is a stub whose entries can be closed but show nothing.
 * Questions missing from `answers` are left to `answeredQuestions`.
 */
async function generate(themeId: string, answers: readonly [number, ThemeAnswer][]) {
  const overlay = { insert: () => ({ close() {} }) };
  const context = { ...client.context, overlay } as unknown as BuildContext;
  const form = (await getTheme(context, client.ref, themeId))!;
  const press = { hasTicket: true, aiModelId: (form.models[0] ?? fallbackModel).id };
  const order = await prepareThemePicture(context, client.ref, press, {
    themeId,
    answered: answeredQuestions(form.cards, new Map(answers)),
    character: { characterType: -2 },
    beautyScope: 100,
  });
  const picture = requestedPicture('', 'theme', { ...press, themeId });
  const answer = await beginOrder(client.ref, picture, '').send(order!);
  expect(answer.ok).toBe(true);
  return client.requests('/picture/create/').at(-1)!.body as Record<string, string>;
}

test('a text that cannot be checked is sent as typed, and none is truncated', async () => {
  const long = 'a'.repeat(2500);
  client.answer('/nsfw_check/', 500);
  const body = await generate(seasons, [
    [13, '猫'],
    [15, long],
  ]);
  expect(body.is_translation_success).toBe('false');
  // The answers travel as a JSON text inside the body, so they are parsed before comparing.
  expect(JSON.parse(body.json!)).toMatchObject({ 13: { answer: ['猫'] }, 15: { answer: [long] } });
});

test('a theme without models uses the first one', async () => {
  expect(await generate(withoutModels, [])).toMatchObject({ model: '1', avatar: '-2' });
});

test('each tutorial script matches the cards of its theme', async () => {
  const ids = client.settings.tutorialThemeIds;
  // Without this check, an empty list of ids would let the loop pass without testing a single
  // script.
  expect(ids).toHaveLength(5);
  for (const themeId of ids) {
    const pages = shownCards((await getTheme(client.context, client.ref, themeId))!.cards);
    for (const { cardIndex, optionIndex } of tutorialSchedule(en, themeId, ids).slice(1)) {
      // `cardIndex` counts the shown pages from 1, so 1 means `pages[0]`. A step without an
      // `optionIndex` must land on a text card; otherwise the page must have an option at that
      // index.
      const page = pages[cardIndex - 1];
      if (optionIndex === undefined) expect(page?.type).toBe('text');
      else expect(page).toHaveProperty(['options', optionIndex]);
    }
  }
});
