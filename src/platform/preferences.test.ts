// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { openPreferences, type Preferences } from './preferences';

test('gives back what was set, and nothing for another type', async () => {
  const preferences = await openPreferences();
  const stored = { text: '1', bool: false, int: 3, double: 0.5, list: ['a', 'b'], none: undefined };
  for (const [key, value] of Object.entries(stored)) {
    if (value !== undefined) void preferences.set(key, value);
  }
  localStorage.setItem('velmora.preference.none', 'written by something else');

  const readAll = (read: (store: Preferences, key: string) => unknown) =>
    Object.keys(stored).filter((key) => read(preferences, key) !== undefined);
  expect(readAll((store, key) => store.getText(key))).toEqual(['text']);
  expect(readAll((store, key) => store.getBool(key))).toEqual(['bool']);
  expect(readAll((store, key) => store.getInt(key))).toEqual(['int']);
  expect(readAll((store, key) => store.getDouble(key))).toEqual(['int', 'double']);
  expect(readAll((store, key) => store.getTextList(key))).toEqual(['list']);
  expect(preferences.getBool('bool')).toBe(false);
  expect((await openPreferences()).getTextList('list')).toEqual(['a', 'b']);

  void preferences.remove('int');
  expect(preferences.getInt('int')).toBeUndefined();
});
