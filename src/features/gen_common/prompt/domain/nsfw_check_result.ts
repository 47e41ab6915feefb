import { type JsonMap, optionalIntegerAt, optionalTextAt } from '@/shared/model/json';

/** How sensitive a word is: a strong one is always refused. */
export type SensitivityLevel = 'strong' | 'weak';

export interface NsfwCheckResult {
  /** The sensitive word that was found, if any. */
  readonly ngWord?: string;
  readonly sensitivityLevel?: SensitivityLevel;
}

export const sensitivityCodes: Readonly<Record<SensitivityLevel, number>> = { strong: 1, weak: 2 };

export function readNsfwCheckResult(json: JsonMap): NsfwCheckResult {
  const code = optionalIntegerAt(json, 'sensitivity_level');
  return {
    ngWord: optionalTextAt(json, 'ng_word'),
    sensitivityLevel: code === undefined ? undefined : sensitivityLevelFrom(code),
  };
}

function sensitivityLevelFrom(code: number): SensitivityLevel {
  return code === sensitivityCodes.weak ? 'weak' : 'strong';
}
