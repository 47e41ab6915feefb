// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { openPreferences, type Preferences } from './preferences';

test('gives back what was set, and nothing for another type', async () => {
  const preferences = await openPreferences();
  const stored = {
    text: '1',
    bool: false,
    int: 3,
    fraction: 0.5,
    list: ['a', 'b'],
    none: undefined,
  };
  for (const [key, value] of Object.entries(stored)) {
    if (value !== undefined) void preferences.set(key, value);
  }
  localStorage.setItem('velmora.preference.none', 'written by something else');

  const readAll = (read: (store: Preferences, key: string) => unknown) =>
    Object.keys(stored).filter((key) => read(preferences, key) !== undefined);
  expect(readAll((store, key) => store.getText(key))).toEqual(['text']);
  expect(readAll((store, key) => store.getBool(key))).toEqual(['bool']);
  expect(readAll((store, key) => store.getInt(key))).toEqual(['int']);
  expect(readAll((store, key) => store.getTextList(key))).toEqual(['list']);
  expect(preferences.getBool('bool')).toBe(false);
  expect((await openPreferences()).getTextList('list')).toEqual(['a', 'b']);

  void preferences.remove('int');
  expect(preferences.getInt('int')).toBeUndefined();
});

test('what a full device does not take holds for this run, until another tab stores something', async () => {
  const preferences = await openPreferences();
  void preferences.set('model', 'old');
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  await preferences.set('model', 'new');
  await preferences.set('prompt', 'night');
  const read = () => [preferences.getText('model'), preferences.getText('prompt')];
  expect(read()).toEqual(['new', 'night']);

  full.mockRestore();
  localStorage.setItem('velmora.preference.model', '"newest"');
  void preferences.remove('prompt');
  expect(read()).toEqual(['newest', undefined]);
});

test('where storage is denied, preferences hold for this run', async () => {
  vi.stubGlobal('localStorage', undefined);
  const preferences = await openPreferences();
  await preferences.set('model', 'new');
  expect(preferences.getText('model')).toBe('new');
  vi.unstubAllGlobals();
});
