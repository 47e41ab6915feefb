/*
 * Hands out one provider per argument key, held weakly, so that members no longer used elsewhere
 * can be collected.
 */
import type { Provider } from './provider';
import { valueKey } from './value_key';

/** Providers by argument: equal arguments return the same provider. */
export function family<A, P extends Provider<unknown>>(
  create: (argument: A) => P,
): (argument: A) => P {
  const members = new Map<string, WeakRef<P>>();
  const forgotten = new FinalizationRegistry<string>((key) => {
    // The key may have a new member by the time this runs; only an entry whose member is gone is
    // deleted.
    if (members.get(key)?.deref() === undefined) members.delete(key);
  });
  return (argument) => {
    const key = valueKey(argument);
    const known = members.get(key)?.deref();
    if (known !== undefined) return known;
    const member = create(argument);
    members.set(key, new WeakRef(member));
    forgotten.register(member, key);
    return member;
  };
}
