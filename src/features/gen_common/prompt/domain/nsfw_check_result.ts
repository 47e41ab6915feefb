/** How sensitive a word is. Strong ones are always refused. */
export type SensitivityLevel = 'strong' | 'weak';

export interface NsfwCheckResult {
  /** The sensitive word that was found, if any. */
  readonly ngWord?: string;
  readonly sensitivityLevel?: SensitivityLevel;
}
