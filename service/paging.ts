import { Refusal } from './answers';
import type { Call } from './http';

/**
 * The page of a list that the query's "page" asks for. Pages count from 1; beyond the end they are
 * empty.
 */
export function pageOf<T>(call: Call, list: readonly T[], size: number): readonly T[] {
  const page = askedPage(call);
  return list.slice((page - 1) * size, page * size);
}

/** The number of the next page, or null if there is none. */
export function nextPageOf(call: Call, list: readonly unknown[], size: number): number | null {
  const page = askedPage(call);
  return page * size < list.length ? page + 1 : null;
}

function askedPage({ query }: Call): number {
  const page = Number(query.get('page') ?? 1);
  if (!Number.isInteger(page) || page < 1) throw new Refusal(404, { detail: 'Invalid page.' });
  return page;
}
