import { isRecord } from './is_record';

/**
 * The same text for equal values. Records, arrays, sets, maps and dates are compared by value; any
 * other object, such as a blob, by identity.
 */
export function valueKey(value: unknown): string {
  if (typeof value === 'string') return JSON.stringify(value);
  if (Array.isArray(value)) return `[${value.map(valueKey).join()}]`;
  if (value instanceof Date) return `Date(${value.getTime()})`;
  if (value instanceof Set) return `Set(${keyOfUnordered(value)})`;
  if (value instanceof Map) return `Map(${keyOfUnordered(value)})`;
  if (isRecord(value)) {
    const fields = Object.entries(value).filter(([, field]) => field !== undefined);
    return `{${keyOfUnordered(fields)}}`;
  }
  return value instanceof Object ? `#${identityOf(value)}` : `${typeof value} ${String(value)}`;
}

function keyOfUnordered(items: Iterable<unknown>): string {
  return Array.from(items, valueKey).sort().join();
}

const identities = new WeakMap<object, number>();
let identityCount = 0;

function identityOf(object: object): number {
  const known = identities.get(object);
  if (known !== undefined) return known;
  identityCount += 1;
  identities.set(object, identityCount);
  return identityCount;
}
