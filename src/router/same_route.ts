import type { AppRoute } from './route';

/** Whether two routes open the same page with the same arguments. */
export function isSameRoute(a: AppRoute, b: AppRoute): boolean {
  return a.name === b.name && isAlike(a.args, b.args);
}

function isAlike(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  // Each press creates new callbacks, so they are not compared.
  if (typeof a === 'function') return typeof b === 'function';
  if (a instanceof Date && b instanceof Date) return a.getTime() === b.getTime();
  if (!isData(a) || !isData(b)) return false;
  return Object.keys({ ...a, ...b }).every((key) => isAlike(a[key], b[key]));
}

/** Arrays and plain records are compared by value; a file or a map by identity. */
function isData(value: unknown): value is Readonly<Record<string, unknown>> {
  return Array.isArray(value) || value?.constructor === Object;
}
