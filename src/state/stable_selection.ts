import { isRecord } from './is_record';

/**
 * Runs selectors so that React sees a change only where there is one: a selector may make a new
 * array or record each time, and the last one is given again while its members are the same.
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
