/*
 * Checks that a form opened during a save starts with the edit on its way, and that its own save
 * waits its turn. The test ends each request by hand, through the resolvers that `save` collects
 * in `ends`.
 */
import { expect, test } from 'vitest';
import { Container } from '@/state';
import { editsInFlightProvider } from './edits_in_flight';

test('a form that is opened during a save starts with its texts, and saves after it', async () => {
  const edits = new Container().read(editsInFlightProvider);
  const saved = { name: 'Hana', bio: '' };
  const ends: (() => void)[] = [];
  const sent: object[] = [];
  const save = (edit: object) =>
    edits.save('profile', edit, () => {
      sent.push(edit);
      return new Promise<void>((end) => ends.push(end));
    });

  const first = save({ bio: 'slow' });
  const reopened = edits.appliedTo('profile', saved);
  expect(reopened).toEqual({ name: 'Hana', bio: 'slow' });
  const second = save({ ...reopened, name: 'Hana S.' });
  expect(sent).toHaveLength(1);
  ends[0]!();
  await first;
  // The first save leaves the entry in place when it ends, because the second has replaced it with
  // a newer object.
  expect(edits.appliedTo('profile', saved)).toEqual({ name: 'Hana S.', bio: 'slow' });
  ends[1]!();
  await second;
  expect(sent).toHaveLength(2);
  expect(edits.appliedTo('profile', saved)).toEqual(saved);
});
