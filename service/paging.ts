import { Refusal } from './answers';
import type { Call } from './http';

/** The part of a list that the query's "page" names. Pages count from 1; one past the end is empty. */
export function pageOf<T>({ query }: Call, list: readonly T[], size: number): readonly T[] {
  const page = Number(query.get('page') ?? 1);
  if (!Number.isInteger(page) || page < 1) throw new Refusal(404, { detail: 'Invalid page.' });
  return list.slice((page - 1) * size, page * size);
}
