/*
 * Defines what each role may do in a collection and the label it is shown with. The permissions
 * are tests made by heldBy from a list of roles, and a role missing from a list is refused.
 */
import type { L10n } from '@/gen_l10n/l10n';

/** Somebody's role in a collection. `inviting`: invited, but has not answered yet. */
export type PostCollectionCollectorRole =
  'owner' | 'coOwner' | 'curator' | 'inviting' | 'rejectedInvitation' | 'visitor';

function heldBy(...roles: readonly PostCollectionCollectorRole[]) {
  return (role: PostCollectionCollectorRole): boolean => roles.includes(role);
}

export const canEditCollection = heldBy('owner', 'coOwner');
export const canDeleteCollection = heldBy('owner', 'coOwner');
export const canManageCollectors = heldBy('owner', 'coOwner');
export const canAddPosts = heldBy('owner', 'coOwner', 'curator');
export const canRemovePosts = heldBy('owner', 'coOwner', 'curator');
/**
 * An owner's role can't be changed, while a pending invitation counts as editable so that it can
 * be withdrawn.
 */
export const isPrivilegeEditable = heldBy('coOwner', 'curator', 'inviting');
export const canLeave = heldBy('coOwner', 'curator');
export const isListedAsCollector = heldBy('owner', 'coOwner', 'curator', 'inviting');

/**
 * There is no default case, so strict type checking reports a new role without a label. The first
 * three roles are themselves keys of the texts.
 */
export function roleLabel(role: PostCollectionCollectorRole, l10n: L10n): string {
  switch (role) {
    case 'owner':
    case 'coOwner':
    case 'curator':
      return l10n[role];
    case 'inviting':
      return l10n.buttonAlreadyInvited;
    case 'rejectedInvitation':
    case 'visitor':
      return '';
  }
}
