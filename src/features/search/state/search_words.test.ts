/*
 * Runs searches against a test client and checks what is left in the stored history.
 */
import { expect, test } from 'vitest';
import { removePersonalTexts } from '@/shared/config/personal_texts';
import { startTestClient } from '@/testing/test_client';
import { searchFor, searchHistoryProvider } from './search_words';

test('the history keeps the last ten searches once each, and is cleared at a logout', async () => {
  const client = await startTestClient();
  const { ref } = client;
  // Invalidating makes the provider build again from the preferences, so the stored list is
  // checked and not the one in memory.
  const stored = () => {
    ref.invalidate(searchHistoryProvider);
    return ref.read(searchHistoryProvider).join('');
  };

  // Twelve searches: "k" pushes out "a", and the second "e" moves to the front.
  for (const words of 'abcdefghijke') searchFor(ref, words);
  expect(stored()).toBe('ekjihgfdcb');
  await removePersonalTexts(ref);
  expect(stored()).toBe('');
  await client.close();
});
