/*
 * Shows the publication scope, the public profile and the creator of a character as labelled
 * facts. WithDetail supplies the character, and PersonaView draws the frame and opens the edit
 * form for the same id. The creator's entry is also a button that opens that user's page.
 */
import { publicationScopeText } from '@/features/character/domain/persona';
import { CharacteristicColumn } from '@/features/character/presentation/characteristic_column';
import { WithDetail } from '@/features/character/presentation/with_detail';
import { useBuildContext } from '@/router';
import {
  CharacterPublishSettingsEditRoute,
  type CharacterPublishSettingsRouteArgs,
  UserRouteRoute,
} from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { PersonaView } from './persona_view';

/** Who may see a character, and the profile that is shown to them. */
export function CharacterPublishSettingsPage({ characterId }: CharacterPublishSettingsRouteArgs) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  // A missing authorUsername becomes '', and that one value decides two things: the creator is
  // shown as anonymous, and the button is disabled, so the user route is never pushed with an
  // empty name.
  return (
    <WithDetail characterId={characterId}>
      {({ isPublic, characterProfile, authorUsername: username = '' }) => (
        <PersonaView
          heading={l10n.publishSettings}
          editRoute={CharacterPublishSettingsEditRoute({ characterId })}
        >
          <CharacteristicColumn
            label={l10n.publicationScope}
            value={publicationScopeText(l10n, isPublic)}
            spacing={4}
          />
          <CharacteristicColumn label={l10n.publicProfile} value={characterProfile} spacing={4} />
          <button
            type="button"
            disabled={username === ''}
            onClick={() => router.push(UserRouteRoute({ username }))}
          >
            <CharacteristicColumn
              label={l10n.creator}
              value={username || l10n.anonymous}
              spacing={4}
            />
          </button>
        </PersonaView>
      )}
    </WithDetail>
  );
}
