// @vitest-environment happy-dom
import { act, cleanup, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { renderPage } from '@/testing/render_page';
import { aiModels } from '../../../../service/seed/ai_models';
import { frontendValues } from '../domain/beauty_scope';
import { selectedModelIdProvider } from '../state/selected_model_id';
import { readAiModel } from './data/ai_model_response';
import type { AiModel } from './domain/ai_model';
import { useSelectedModel } from './presentation/use_selected_model';

// Without this, an earlier test's page would stay in the document and `getByRole('status')` could
// find two outputs.
afterEach(cleanup);

/**
 * The spread comes last, so a seed with a picture of its own overrides the default.
 */
const models = aiModels.map((model) => readAiModel({ explanatory_image: '', ...model }));
const offered = models.filter(({ features }) => features.includes('t2i'));

/**
 * A constant, because `useSelectedModel` needs the same array in every render.
 */
const none: readonly AiModel[] = [];

function Shown({ models = offered }: { models?: readonly AiModel[] }) {
  return <output>{useSelectedModel(models)?.id}</output>;
}

test('the model that a screen shows is always the stored one, which the screen corrects if necessary', async () => {
  const { container } = await renderPage(<Shown />);
  const choice = container.notifier(selectedModelIdProvider);
  // Pairs the id on the page with the stored one; an `output` element has the role `status`.
  const both = () => [
    Number(screen.getByRole('status').textContent),
    container.read(selectedModelIdProvider),
  ];
  expect(both()).toEqual([3, 3]);
  act(() => void choice.setSelectedModelId(2));
  expect(both()).toEqual([2, 2]);
  // Model 5 isn't offered here, so the layout effect stores the first offered one, 3. `act` lets
  // that correction finish before the check.
  act(() => void choice.setSelectedModelId(5));
  expect(both()).toEqual([3, 3]);
});

test('a screen that offers no model clears the choice', async () => {
  const { container } = await renderPage(<Shown models={none} />);
  // The stored 3 triggers the effect again, which finds no model to fall back on and clears the
  // id.
  act(() => void container.notifier(selectedModelIdProvider).setSelectedModelId(3));
  expect(container.read(selectedModelIdProvider)).toBeUndefined();
});

// Features must match exactly, so `T2I` fails, while recommendation levels ignore case but not the
// hyphen.
test('a catalogue with an unknown value fails as a whole', () => {
  const json = { explanatory_image: '', ...aiModels[0]! };
  expect(() => readAiModel({ ...json, features: ['T2I'] })).toThrow('Invalid Feature value: T2I');
  const level = { recommendation_level: 'not-recommend' };
  expect(() => readAiModel({ ...json, ...level })).toThrow('value: not-recommend');
  expect(readAiModel({ ...json, recommendation_level: 'Not_Recommend' }).recommendationLevel).toBe(
    'notRecommend',
  );
});

test('the slider inverts the beauty scope', () => {
  // The slider value is (0.5 - scope) * 200. Hence 0.25 becomes 50 and 0 becomes 100: the
  // service's upper recommended end turns into the slider's lower one.
  const limits = { min: -0.5, recommendedMin: 0, recommendedMax: 0.25, max: 0.5 };
  expect(frontendValues(limits)).toEqual({
    min: 0,
    recommendedMin: 50,
    recommendedMax: 100,
    max: 200,
  });
});
