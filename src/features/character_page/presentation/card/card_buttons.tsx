/*
 * Provides the two actions that a character's page offers besides chatting: editing the character,
 * and starting a picture with two characters. Both lead to another page by pushing a route, and
 * neither changes the character itself.
 */
import { PencilSimpleIcon } from '@phosphor-icons/react/dist/csr/PencilSimple';
import { UsersIcon } from '@phosphor-icons/react/dist/csr/Users';
import { asCharacter, type CharacterDetail } from '@/features/character/domain/character_detail';
import { loadedCharacters } from '@/features/character/state/characters';
import { useBuildContext } from '@/router';
import {
  CharacterDetailRoute,
  type CharacterDetailRouteArgs,
  T2iGenerateRoute,
} from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';

export function EditCharacterButton(args: CharacterDetailRouteArgs) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  return (
    <AppOutlinedButton
      text={l10n.editCharacterDetails}
      icon={<PencilSimpleIcon weight="bold" style={{ fontSize: s(20) }} />}
      isIconLeading
      height={s(48)}
      onPressed={() => void router.push(CharacterDetailRoute(args))}
    />
  );
}

/** Starts a picture with somebody else's character and the viewer's main one, if they have any. */
export function TwoShotButton({ detail }: { readonly detail: CharacterDetail }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // The list is awaited on the tap, so the button works before the viewer's characters are loaded.
  // The first one in the list counts as the main one.
  const start = async () => {
    const [main] = (await loadedCharacters(ref)).characters;
    // A viewer without characters stays on the page.
    if (main === undefined) return;
    // The character on the page comes first and the viewer's own second.
    const initialCharacters = [asCharacter(detail), main];
    void context.push(T2iGenerateRoute({ initialCharacters, initialIsTwoShot: true }));
  };
  return (
    <AppElevatedButton
      text={l10n.twoShot}
      icon={<UsersIcon weight="bold" />}
      height={s(48)}
      onPressed={start}
      holds={false}
    />
  );
}
