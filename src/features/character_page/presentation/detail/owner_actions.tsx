/*
 * Lets the owner move a character to the front of the list or delete it. Both actions go through
 * the notifier of the shared character list, and the list's order decides which character is the
 * main one. Moving gives feedback with a toast and refreshes the detail; deleting asks first, and
 * then leaves the pages that showed the character.
 */
import { useState } from 'react';
import { TextAction } from '@/features/character/presentation/text_action';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { charactersProvider } from '@/features/character/state/characters';
import { type BuildContext, type RouteName, useBuildContext } from '@/router';
import type { CharacterCardRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Place } from '@/shared/services/analytics/place';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './character_detail_page.module.css';

interface Props {
  readonly characterId: number;
  /**
   * Where the page was opened from; deletion is offered for two of these places.
   */
  readonly fromWhere: Place;
}

/** Buttons to make a character the main one, and to delete it unless it is the last. */
export function OwnerActions({ characterId, fromWhere }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { characters } = useWatch(charactersProvider);
  // The list is optimistic, so this keeps the button until the service has confirmed the order.
  const [isMoving, setMoving] = useState(false);
  // The first entry is the main character. It is undefined while the list is empty, and then
  // neither button is offered.
  const [main] = characters;
  const isBehindMain = main !== undefined && main.characterId !== characterId;
  const mayDelete =
    characters.length > 1 && (fromWhere === 'avatarSelect' || fromWhere === 'myPage');

  const setAsMain = async () => {
    // Looked up before the order changes; its name is used in the toast afterwards.
    const character = characters.find((entry) => entry.characterId === characterId);
    if (character === undefined || main === undefined) return;
    // Set before the request: the optimistic list makes `isBehindMain` false at once, which would
    // remove the button while it is still busy. It is reset after a failure, too, but the failure
    // still ends this function, so no toast appears.
    setMoving(true);
    // One pair of ids is exchanged. In a list of 7, 8, 9, making 9 the main character sends [[7,
    // 9]].
    await ref
      .notifier(charactersProvider)
      .changeOrder([[main.characterId, characterId]])
      .finally(() => setMoving(false));
    showToast(context, ref, l10n.setMainCharacter(character.avatarName));
    // Not awaited, so the button is free again without waiting for the refreshed detail.
    void ref.notifier(characterDetailsProvider(characterId)).refreshCharacterDetails();
  };
  return (
    <div className={styles.actions}>
      {(isBehindMain || isMoving) && (
        <TextAction
          text={l10n.setAsMain}
          color="var(--text-medium-emphasis)"
          onPressed={setAsMain}
          holds
        />
      )}
      {mayDelete && (
        <TextAction
          text={l10n.deleteCharacter}
          color="var(--red-text)"
          onPressed={() => askAndDelete(context, ref, characterId)}
        />
      )}
    </div>
  );
}

function askAndDelete(context: BuildContext, ref: Ref, characterId: number): void {
  const remove = async (dialog: BuildContext) => {
    // If the deletion fails, the steps below don't run, so no page of a character that still
    // exists is closed.
    await ref.notifier(charactersProvider).deleteCharacter(characterId);
    dialog.close();
    // Going to the root is right just for someone who is still here. Anyone who has moved on keeps
    // their place, and only the deleted character's pages are closed.
    if (context.isCurrent) context.router.popToRoot();
    else closePagesOf(characterId, context);
  };
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.characterDelete}
      isDestructive
      confirmText={dialog.l10n.tryDelete}
      onConfirm={() => remove(dialog)}
    />
  ));
}

/** Whoever has left during the deletion may be on the character's card, or come back to it. */
function closePagesOf(characterId: number, { router }: BuildContext): void {
  const names: readonly RouteName[] = ['CharacterCardRoute', 'CharacterDetailRoute'];
  // Both checks are needed: other routes, such as `CharacterNameRoute`, carry a `characterId` as
  // well, and a card may belong to another character. The arguments are partial because a route
  // may have no such id, which then matches nothing.
  for (const { id, route } of router.pages) {
    const { characterId: shownId } = route.args as Partial<CharacterCardRouteArgs>;
    if (names.includes(route.name) && shownId === characterId) router.close(id);
  }
}
