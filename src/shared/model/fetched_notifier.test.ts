/*
 * Checks that a change made during a fetch is applied both to the value on show and to the answer
 * that arrives later.
 */
import { expect, test } from 'vitest';
import { success } from '@/shared/domain/result';
import { asyncNotifierProvider, Container } from '@/state';
import { FetchedNotifier } from './fetched_notifier';

class Names extends FetchedNotifier<readonly string[]> {
  protected override async fetch() {
    return success(['Mika', 'Budi']);
  }

  remove(name: string): void {
    this.change((names) => names.filter((one) => one !== name));
  }
}

test('a change shows at once, and holds for an answer that may be older', async () => {
  const provider = asyncNotifierProvider(() => new Names());
  const ref = new Container();
  ref.listen(provider, () => {});
  // No value has arrived yet, so the removal is only queued, and `build` applies it to the answer.
  ref.notifier(provider).remove('Mika');
  expect(await ref.future(provider)).toEqual(['Budi']);

  ref.invalidate(provider);
  // Mika is back: the queued removal doesn't outlast the invalidation.
  expect(await ref.future(provider)).toEqual(['Mika', 'Budi']);
  ref.invalidate(provider);
  ref.notifier(provider).remove('Budi');
  // The earlier value stays readable during the new fetch, so Budi disappears from it before the
  // answer comes.
  expect(ref.read(provider)).toEqual({ kind: 'loading', value: ['Mika'] });
  expect(await ref.future(provider)).toEqual(['Mika']);
});
