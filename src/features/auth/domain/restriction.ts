/** A warning or freeze of an account. */
export interface RestrictData {
  readonly warningType: number;
  /** How many warnings the account has received. */
  readonly warningsCount: number | undefined;
  readonly restrictUntil: Date | undefined;
  /** The number of the reason. Remote configuration has the texts. */
  readonly cause: number;
}

const tenYears = 3650 * 24 * 60 * 60 * 1000;

/** A restriction this long is shown as a permanent ban. */
export function isOverTenYearsRestrict({ restrictUntil }: RestrictData, now = new Date()): boolean {
  return restrictUntil !== undefined && restrictUntil.getTime() > now.getTime() + tenYears;
}

/** What a restriction means now: a frozen account can't be used, a warned one can. */
export function restrictionKind(
  { warningType, restrictUntil }: RestrictData,
  now = new Date(),
): 'none' | 'warning' | 'freeze' {
  if (restrictUntil !== undefined && restrictUntil < now) return 'none';
  switch (warningType) {
    case 0:
      return 'warning';
    case 1:
    case 2:
    case 3:
      return 'freeze';
    case 9999:
      return 'none';
    default:
      throw new RangeError(`未知のwarningType: ${warningType}`);
  }
}
