import { isRecord } from './is_record';

/**
 * Runs selectors for `useSyncExternalStore`. A selector may create a new array or record each time:
 * the previous one is returned as long as its members are the same, so React sees no change.
 */
export function stableSelection<T, S>(): (value: T, select: (value: T) => S) => S {
  let last: { value: T; select: (value: T) => S; selected: S } | undefined;
  return (value, select) => {
    if (last?.select === select && Object.is(last.value, value)) return last.selected;
    const fresh = select(value);
    const selected = last && haveSameMembers(last.selected, fresh) ? last.selected : fresh;
    last = { value, select, selected };
    return selected;
  };
}

function haveSameMembers(a: unknown, b: unknown): boolean {
  if (isRecord(a) && isRecord(b)) {
    return haveSameMembers(Object.entries(a).flat(), Object.entries(b).flat());
  }
  if (!Array.isArray(a) || !Array.isArray(b) || a.length !== b.length) return false;
  return a.every((item, index) => Object.is(item, b[index]));
}
