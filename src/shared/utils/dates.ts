const isoDate =
  /^(\d{4})-?(\d\d)-?(\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d{1,9}))?)?)?(?: ?(Z|[+-]\d\d(?::?\d\d)?))?)?$/i;

export function isDate(text: string): boolean {
  return isoDate.test(text);
}

/** Parses one of the backend's dates. Without a time zone, it is in the device's own. */
export function parseDate(text: string): Date {
  return parse(text, (...parts) => new Date(...parts));
}

/** Parses one of the backend's dates. Without a time zone, it is in UTC. */
export function parseUtcDate(text: string): Date {
  return parse(text, (...parts) => new Date(Date.UTC(...parts)));
}

type DateParts = [number, number, number, number, number, number, number];

function parse(text: string, inOwnZone: (...parts: DateParts) => Date): Date {
  const [, year, month, day, hour = 0, minute = 0, second = 0, fraction = '', zone] =
    isoDate.exec(text) ?? [];
  if (year === undefined) throw new RangeError(`"${text}" is no date`);
  const parts: DateParts = [
    Number(year),
    Number(month) - 1,
    Number(day),
    Number(hour),
    Number(minute),
    Number(second),
    Number(fraction.padEnd(3, '0').slice(0, 3)),
  ];
  if (zone === undefined) return inOwnZone(...parts);
  return new Date(Date.UTC(...parts) - zoneOffset(zone));
}

function zoneOffset(zone: string): number {
  const [, sign, hours, minutes = 0] = /^([+-])(\d\d):?(\d\d)?$/.exec(zone) ?? [];
  if (sign === undefined) return 0;
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes)) * 60_000;
}

/**
 * Formats a date in the device's time zone. The pattern's fields are yyyy, MM, M, dd, d, HH, mm and
 * ss; everything else is copied.
 */
export function formatDate(date: Date, pattern: string): string {
  return pattern.replace(/yyyy|MM?|dd?|HH|mm|ss/g, (field) => {
    const value = fields[field[0] as keyof typeof fields](date);
    return String(value).padStart(field.length, '0');
  });
}

const fields = {
  y: (date: Date) => date.getFullYear(),
  M: (date: Date) => date.getMonth() + 1,
  d: (date: Date) => date.getDate(),
  H: (date: Date) => date.getHours(),
  m: (date: Date) => date.getMinutes(),
  s: (date: Date) => date.getSeconds(),
};

/** The time of the next daily bonus: the UTC midnight that follows the device's current date. */
function getBonusUpdateTimeInLocalTimezone(): Date {
  const now = new Date();
  return new Date(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate() + 1));
}

export function formatBonusUpdateTime(): string {
  return formatDate(getBonusUpdateTimeInLocalTimezone(), 'HH:mm');
}

/** Converts nothing: returns when today's chats are renewed (20:00 UTC) as a local "HH:mm". */
export function convertUtcToLocalTime(): string {
  const now = new Date();
  const renewal = new Date(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate(), 20));
  return formatDate(renewal, 'HH:mm');
}

/** Splits a UTC time without a zone, as the backend sends it, into a local date and time. */
export function formatToCurrentTimezone(text: string): { date: string; time: string } {
  const date = parseUtcDate(text);
  return { date: formatDate(date, 'M/d'), time: formatDate(date, 'HH:mm') };
}
