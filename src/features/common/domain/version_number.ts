/** Makes a version comparable: 3.2.1 becomes 30201, 3.10 31000, and an empty string 0. */
export function formatVersionNumber(version: string): number {
  const parts = version.split('.');
  const digits = parts.map((part) => part.padStart(2, '0')).join('');
  const number = parts.length < 3 ? digits.padEnd(6, '0') : digits;
  if (parts.length > 3 || !/^\d+$/.test(number)) throw new Error(`"${version}" is no version`);
  return Number(number);
}
