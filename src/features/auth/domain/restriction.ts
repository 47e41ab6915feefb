/** What the service holds against an account. */
export interface RestrictData {
  readonly warningType: number;
  /** How many warnings the account has had. */
  readonly warningsCount: number | undefined;
  readonly restrictUntil: Date | undefined;
  /** The number of the reason, which remote configuration puts into words. */
  readonly cause: number;
}

const tenYears = 3650 * 24 * 60 * 60 * 1000;

/** Whoever is kept out for that long is banned for good. */
export function isOverTenYearsRestrict({ restrictUntil }: RestrictData, now = new Date()): boolean {
  return restrictUntil !== undefined && restrictUntil.getTime() > now.getTime() + tenYears;
}

/** What a record means today: a freeze keeps the account from being used, a warning does not. */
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
