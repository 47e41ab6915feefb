import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { assets } from './assets';

function pathsOf(entry: unknown): string[] {
  return typeof entry === 'string' ? [entry] : Object.values(entry as object).flatMap(pathsOf);
}

test('every entry names a file that ships', () => {
  expect(pathsOf(assets).filter((path) => !existsSync(`public/${path}`))).toEqual([]);
});
