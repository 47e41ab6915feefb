/*
 * Converts the service's JSON into themes, pages of themes and theme forms. `readGenTheme` is the
 * shared step for single themes, pages and search results, and `readSchema` unpacks the embedded
 * card document for both themes and forms. A theme keeps its cards as raw maps, whereas a form
 * turns them into typed cards and drops those it can't use.
 */
import { readAiModel } from '@/features/gen_common/ai_model/data/ai_model_response';
import {
  integerAt,
  type JsonMap,
  jsonMap,
  listAt,
  mapAt,
  optionalFlagAt,
  optionalIntegerAt,
  optionalListAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import type { PageWithList } from '@/shared/model/paged_async_value';
import type { GenTheme } from '../domain/gen_theme';
import type { ThemeCard, ThemeOption } from '../domain/theme_cards';
import type { ThemeForm } from '../domain/theme_form';

/**
 * Must match the number of themes the service puts on a page, because both the expected size and
 * `hasNextPage` are computed from it.
 */
const pageSize = 40;

export function readGenTheme(json: JsonMap): GenTheme {
  // The id doubles as `contentId`. Further down, the save count falls back from `save` to
  // `save_count` to 0, and `is_save` counts as true only for true or 1.
  const themeId = textAt(json, 'id');
  return {
    themeId,
    contentId: themeId,
    s3: textAt(json, 's3'),
    themeName: textAt(json, 'name'),
    category: optionalTextAt(json, 'category') ?? '',
    postCount: optionalIntegerAt(json, 'posts') ?? 0,
    saveCount: optionalIntegerAt(json, 'save') ?? optionalIntegerAt(json, 'save_count') ?? 0,
    isSaved: json.is_save === true || json.is_save === 1,
    authorName: optionalTextAt(json, 'author_name') ?? '',
    authorUsername: optionalTextAt(json, 'author_username') ?? '',
    generationSchema: readSchema(json),
  };
}

/** `count` is the total, from which the number of results on this page follows. */
export function readThemePage(json: JsonMap, page: number): PageWithList<GenTheme> {
  const totalCount = optionalIntegerAt(json, 'count') ?? 0;
  // With a count of 95, page 3 expects 95 - 80 = 15 themes and has no next page, as 120 exceeds
  // 95. Page 4 gives -25, so `results` isn't read at all and the page is empty.
  const size = Math.min(totalCount - (page - 1) * pageSize, pageSize);
  const results = size > 0 ? listAt(json, 'results', (entry) => entry).slice(0, size) : [];
  if (results.length < size) throw new TypeError('results: fewer themes than counted');
  const items = results.map((entry) => readGenTheme(jsonMap(entry)));
  return { items, hasNextPage: page * pageSize < totalCount };
}

/** The matches are the members "0", "1", … of an object. Some numbers may be missing. */
export function readFoundThemes(json: JsonMap): readonly GenTheme[] {
  const found = mapAt(json, 'theme');
  // With a count of 3 and only members "0" and "2", index 1 gives undefined and is filtered out,
  // leaving two themes in order.
  return Array.from({ length: integerAt(found, 'count') }, (_, index) => found[index])
    .filter((entry) => entry !== undefined)
    .map((entry) => readGenTheme(jsonMap(entry)));
}

export function readThemeForm(json: JsonMap): ThemeForm {
  // `flatMap` with an empty list drops the unusable cards. `fixesBeautyScope` depends on presence,
  // not value: a `beauty_scope` of 0 gives true, null or a missing one false.
  return {
    themeId: textAt(json, 'id'),
    themeName: optionalTextAt(json, 'name') ?? '',
    category: optionalTextAt(json, 'category') ?? '',
    cards: readSchema(json).flatMap((card) => readCard(card) ?? []),
    price: integerAt(json, 'consumption_ticket'),
    models: optionalListAt(json, 'ai_models', (model) => readAiModel(jsonMap(model))) ?? [],
    asksForCharacter: optionalFlagAt(json, 'is_character') ?? false,
    fixesBeautyScope: (json.beauty_scope ?? undefined) !== undefined,
  };
}

/** The cards are a JSON document inside a string. */
function readSchema(json: JsonMap): readonly JsonMap[] {
  const document = optionalTextAt(json, 'json');
  return document === undefined ? [] : listAt(jsonMap(JSON.parse(document)), 'data', jsonMap);
}

/** Undefined for a card that can't be answered: without an id, or of an unknown type. */
function readCard(json: JsonMap): ThemeCard | undefined {
  const { type } = json;
  if (type !== 'text' && type !== 'radio' && type !== 'picture') return undefined;
  const id = optionalIntegerAt(json, 'id');
  if (id === undefined) return undefined;
  const question = textAt(json, 'question');
  if (type === 'text') return { type, id, question };
  // The options keep their order, since an answer refers to an option by its index.
  return { type, id, question, options: listAt(json, 'option', readOption) };
}

function readOption(entry: unknown): ThemeOption {
  const json = jsonMap(entry);
  return { name: optionalTextAt(json, 'name'), s3: optionalTextAt(json, 's3') };
}
