import type { L10n } from '@/gen_l10n/l10n';

/** A character without a name is called by its place in the list. */
export function showAvatarName(l10n: L10n, index: number, name: string): string {
  if (name !== '') return name;
  return index === 0 ? l10n.mainCharacter : `${l10n.subCharacter} ${index}`;
}
