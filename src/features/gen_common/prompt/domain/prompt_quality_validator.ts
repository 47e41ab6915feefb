const weightGroups = [/\[[^\]:]+:([^\]]+)\]/g, /\([^):]+:([^)]+)\)/g];
const plusRuns = /\+{5,}/g;
const greatestWeight = 1.5;
/** Numbers that people write after a colon without meaning a weight. */
const plainNumbers = [3, 1999];

/** Finds the parts of a prompt that tend to spoil pictures: extreme weights and rows of pluses. */
export const PromptQualityValidator = {
  validate(prompt: string): readonly string[] {
    const extremeWeights = weightGroups.flatMap((group) =>
      [...prompt.matchAll(group)]
        .filter(([, weight = '']) => isExtreme(weight))
        .map(([part]) => part),
    );
    return [...extremeWeights, ...(prompt.match(plusRuns) ?? [])];
  },
};

function isExtreme(weight: string): boolean {
  const number = Number(/-?\d+(?:\.\d+)?/.exec(weight)?.[0] ?? 0);
  return Math.abs(number) > greatestWeight && !plainNumbers.includes(number);
}
