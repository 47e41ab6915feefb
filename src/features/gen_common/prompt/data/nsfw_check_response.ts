/*
 * Holds the numeric codes of the sensitivity levels and reads a check's answer with them, leaving
 * the level undefined when the answer has no code.
 */
import { type JsonMap, optionalIntegerAt, optionalTextAt } from '@/shared/model/json';
import type { NsfwCheckResult, SensitivityLevel } from '../domain/nsfw_check_result';

export const sensitivityCodes: Readonly<Record<SensitivityLevel, number>> = { strong: 1, weak: 2 };

export function readNsfwCheckResult(json: JsonMap): NsfwCheckResult {
  const code = optionalIntegerAt(json, 'sensitivity_level');
  return {
    ngWord: optionalTextAt(json, 'ng_word'),
    sensitivityLevel: code === undefined ? undefined : sensitivityLevelFrom(code),
  };
}

/**
 * Falls back to the stricter level: 2 gives weak, while 1, 0 or 3 give strong.
 */
function sensitivityLevelFrom(code: number): SensitivityLevel {
  return code === sensitivityCodes.weak ? 'weak' : 'strong';
}
