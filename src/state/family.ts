import { isRecord } from './is_record';
import type { Provider } from './provider';

/**
 * Providers by argument: equal arguments return the same provider. Records, arrays, sets, maps and
 * dates are compared by value; any other object, such as a blob, by identity.
 */
export function family<A, P extends Provider<unknown>>(
  create: (argument: A) => P,
): (argument: A) => P {
  const members = new Map<string, WeakRef<P>>();
  const forgotten = new FinalizationRegistry<string>((key) => {
    if (members.get(key)?.deref() === undefined) members.delete(key);
  });
  return (argument) => {
    const key = describe(argument);
    const known = members.get(key)?.deref();
    if (known !== undefined) return known;
    const member = create(argument);
    members.set(key, new WeakRef(member));
    forgotten.register(member, key);
    return member;
  };
}

function describe(value: unknown): string {
  if (typeof value === 'string') return JSON.stringify(value);
  if (Array.isArray(value)) return `[${value.map(describe).join()}]`;
  if (value instanceof Date) return `Date(${value.getTime()})`;
  if (value instanceof Set) return `Set(${describeUnordered(value)})`;
  if (value instanceof Map) return `Map(${describeUnordered(value)})`;
  if (isRecord(value)) {
    const fields = Object.entries(value).filter(([, field]) => field !== undefined);
    return `{${describeUnordered(fields)}}`;
  }
  return value instanceof Object ? `#${identityOf(value)}` : `${typeof value} ${String(value)}`;
}

function describeUnordered(items: Iterable<unknown>): string {
  return Array.from(items, describe).sort().join();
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
