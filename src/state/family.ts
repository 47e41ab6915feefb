import type { Provider } from './provider';

/** Providers by argument: equal arguments, compared by value, give the same provider. */
export function family<A, P extends Provider<unknown>>(
  create: (argument: A) => P,
): (argument: A) => P {
  const members = new Map<unknown, WeakRef<P>>();
  const forgotten = new FinalizationRegistry<unknown>((key) => {
    if (members.get(key)?.deref() === undefined) members.delete(key);
  });
  return (argument) => {
    const key = keyOf(argument);
    const known = members.get(key)?.deref();
    if (known !== undefined) return known;
    const member = create(argument);
    members.set(key, new WeakRef(member));
    forgotten.register(member, key);
    return member;
  };
}

function keyOf(argument: unknown): unknown {
  return typeof argument === 'object' && argument !== null ? describe(argument) : argument;
}

function describe(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(describe).join()}]`;
  if (value instanceof Date) return `Date(${value.getTime()})`;
  if (typeof value === 'object' && value !== null) {
    const fields = Object.entries(value).filter(([, field]) => field !== undefined);
    fields.sort(([a], [b]) => (a < b ? -1 : 1));
    return `{${fields.map(([name, field]) => `${JSON.stringify(name)}:${describe(field)}`).join()}}`;
  }
  return typeof value === 'string' ? JSON.stringify(value) : `${typeof value} ${String(value)}`;
}
