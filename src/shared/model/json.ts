/** A decoded JSON object. The readers below return undefined for null. */
export type JsonMap = Readonly<Record<string, unknown>>;

/**
 * `typeof` also gives 'object' for null and for arrays, so both are ruled out here. Without that,
 * a list would pass as an object and fail only later, at its first missing key.
 */
export function isJsonMap(value: unknown): value is JsonMap {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export function jsonMap(value: unknown): JsonMap {
  return isJsonMap(value) ? value : fail('The answer', 'object');
}

export function jsonList(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : fail('The answer', 'list');
}

export function jsonText(value: unknown): string {
  return typeof value === 'string' ? value : fail('The entry', 'text');
}

/** Readers of one field. They throw a TypeError that names the key, but never the value. */
export function textAt(map: JsonMap, key: string): string {
  return optionalTextAt(map, key) ?? fail(key, 'text');
}

export function optionalTextAt(map: JsonMap, key: string): string | undefined {
  // Null becomes undefined, so a null field and a missing one count as the same: this reader
  // returns undefined for both, and `textAt` throws for both. An empty text is a value and passes.
  const value = map[key] ?? undefined;
  return value === undefined || typeof value === 'string' ? value : fail(key, 'text');
}

/** Maps a text to its member; throws for an unknown text. */
export function memberAt<T>(map: JsonMap, key: string, members: Readonly<Record<string, T>>): T {
  // The `Map` holds own entries only, so a text such as "toString" finds nothing, where a plain
  // property look-up would find an inherited function. Members such as 0 or false still pass,
  // because `??` rejects only null and undefined.
  return new Map(Object.entries(members)).get(textAt(map, key)) ?? fail(key, 'known value');
}

export function numberAt(map: JsonMap, key: string): number {
  return optionalNumberAt(map, key) ?? fail(key, 'number');
}

export function optionalNumberAt(map: JsonMap, key: string): number | undefined {
  // Nothing is converted: the text "5" throws, and 0 is returned as it is.
  const value = map[key] ?? undefined;
  return value === undefined || typeof value === 'number' ? value : fail(key, 'number');
}

export function integerAt(map: JsonMap, key: string): number {
  return optionalIntegerAt(map, key) ?? fail(key, 'whole number');
}

export function optionalIntegerAt(map: JsonMap, key: string): number | undefined {
  const value = optionalNumberAt(map, key);
  // JSON has one number type, so 3.0 arrives as 3 and passes, while 3.5 throws.
  return value === undefined || Number.isInteger(value) ? value : fail(key, 'whole number');
}

export function flagAt(map: JsonMap, key: string): boolean {
  // With `||` instead of `??`, a field that is false would throw as if it were missing.
  return optionalFlagAt(map, key) ?? fail(key, 'truth value');
}

export function optionalFlagAt(map: JsonMap, key: string): boolean | undefined {
  const value = map[key] ?? undefined;
  return value === undefined || typeof value === 'boolean' ? value : fail(key, 'truth value');
}

export function mapAt(map: JsonMap, key: string): JsonMap {
  return optionalMapAt(map, key) ?? fail(key, 'object');
}

export function optionalMapAt(map: JsonMap, key: string): JsonMap | undefined {
  const value = map[key] ?? undefined;
  return value === undefined || isJsonMap(value) ? value : fail(key, 'object');
}

export function listAt<T>(map: JsonMap, key: string, read: (item: unknown) => T): readonly T[] {
  return optionalListAt(map, key, read) ?? fail(key, 'list');
}

export function optionalListAt<T>(
  map: JsonMap,
  key: string,
  read: (item: unknown) => T,
): readonly T[] | undefined {
  const value = map[key] ?? undefined;
  if (value === undefined) return undefined;
  // One entry that `read` refuses fails the whole list. The arrow passes the item alone, so a
  // reader with a second parameter doesn't receive the index.
  return Array.isArray(value) ? value.map((item) => read(item)) : fail(key, 'list');
}

/** Reads a list that is sent as an object: a "count", and the entries under "0", "1" and so on. */
export function countedIn<T>(map: JsonMap, read: (entry: JsonMap) => T): readonly T[] {
  // A count of 2 reads "0" and "1". A gap among them throws, entries beyond the count are ignored,
  // and a count of 0 gives an empty list.
  const length = integerAt(map, 'count');
  return Array.from({ length }, (_, index) => read(mapAt(map, String(index))));
}

/**
 * The return type `never` lets a call stand after `??` or `:` without widening the type of the
 * reader.
 */
function fail(what: string, expected: string): never {
  throw new TypeError(`${what}: expected a ${expected}`);
}
