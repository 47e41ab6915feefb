/*
 * Builds the owner's page of one character from watched providers, so it renders again when the
 * detail, the registration limit or the design catalogue changes. The rows need just the id and
 * push a separate page for each setting, while the pictures and the redesign button work on the
 * detail itself. Failures are handled part by part: a failed detail removes the pictures and puts
 * an error with a reload button into the design section, and the rest of the page stays usable.
 */
import {
  type CharacterDetail,
  failedCharacterDetail,
  isLoaded,
} from '@/features/character/domain/character_detail';
import { registrationLimit } from '@/features/character/domain/character_list_response';
import page from '@/features/character/presentation/character_page.module.css';
import { TextAction } from '@/features/character/presentation/text_action';
import {
  characterDetailsProvider,
  characterRereadProvider,
} from '@/features/character/state/character_details';
import { charactersProvider } from '@/features/character/state/characters';
import { redesignWithinLimit } from '@/features/character_generate/presentation/limits/design_within_limits';
import { refreshAvatarCounts } from '@/features/character_generate/presentation/limits/get_avatar_counts';
import { characterPromptOptionsProvider } from '@/features/character_generate/state/character_prompt_options';
import { ChatRoomEntryButton } from '@/features/chat/presentation/chat_room_entry_button';
import { type AppRoute, useBuildContext } from '@/router';
import {
  CharacterCoverRoute,
  type CharacterDetailRouteArgs,
  CharacterNameRoute,
  CharacterPublishSettingsRoute,
  CharacterSettingDetailRoute,
} from '@/router/routes';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { SettingsListItem } from '@/shared/presentation/settings_list_item';
import { useKeep, useProviderRef, useWatch } from '@/state/react';
import styles from './character_detail_page.module.css';
import { CharacterPictures } from './character_pictures';
import { OwnerActions } from './owner_actions';

/** The owner's page of a character: its pictures, and the buttons to change it. */
export function CharacterDetailPage(props: CharacterDetailRouteArgs) {
  const { characterId, showSendMessageButton, fromWhere } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const detail = useWatch(characterDetailsProvider(characterId));
  useKeep(characterRereadProvider(characterId));
  // The selector reduces the list to one number, which is all this page needs from it.
  const limit = useWatch(charactersProvider, registrationLimit);
  useOnMount(() => refreshAvatarCounts(context, ref));

  const row = (title: string, route: AppRoute) => (
    <SettingsListItem title={title} onTap={() => void context.push(route)} />
  );
  // The chat button takes a loaded detail, so the foot stays empty until then, even if the route
  // asks for the button.
  const foot = showSendMessageButton && isLoaded(detail) && (
    <ChatRoomEntryButton detail={detail} fromWhere={fromWhere} where="characterDetailPage" />
  );
  // The row for the detailed settings depends on the character's place: with a limit of 3, orders
  // 0, 1 and 2 have it, and order 3 doesn't. The other rows are there in any state of the detail.
  return (
    <AppPage
      head={<AppBar title={l10n.characterDetail} />}
      foot={foot}
      hasCards
      className={page.page}
    >
      <h2 className={page.heading}>{l10n.profile}</h2>
      <div className={styles.rows}>
        {row(l10n.name, CharacterNameRoute({ characterId }))}
        {detail.order < limit &&
          row(l10n.settingsDetail, CharacterSettingDetailRoute({ characterId }))}
        {row(l10n.publishSettings, CharacterPublishSettingsRoute({ characterId }))}
        {row(l10n.coverImage, CharacterCoverRoute({ characterId }))}
      </div>
      <DesignHead characterId={characterId} detail={detail} />
      {detail !== failedCharacterDetail && <CharacterPictures detail={detail} />}
      <OwnerActions characterId={characterId} fromWhere={fromWhere} />
    </AppPage>
  );
}

/** A redesign starts with the saved options, so it needs both the character and the catalogue. */
function DesignHead(props: { readonly characterId: number; readonly detail: CharacterDetail }) {
  const { characterId, detail } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const catalogue = useWatch(characterPromptOptionsProvider, ({ kind }) => kind);
  // This compares identity, not contents: a failure is recognised by being the shared
  // `failedCharacterDetail` object, so a copy of it would not count.
  const hasNoDetail = detail === failedCharacterDetail;
  // Either source can fail without the other, so this invalidates just what failed and keeps what
  // has already loaded. If both failed, one press requests both.
  const reload = () => {
    if (hasNoDetail) ref.invalidate(characterDetailsProvider(characterId));
    if (catalogue === 'error') ref.invalidate(characterPromptOptionsProvider);
  };
  // The button needs the catalogue and the detail together, since the redesign receives the loaded
  // detail. While either is missing, a progress indicator takes its place.
  const change =
    catalogue === 'data' && isLoaded(detail) ? (
      <span className={styles.change}>
        <TextAction
          text={l10n.doChange}
          onPressed={() => redesignWithinLimit(context, ref, detail)}
        />
      </span>
    ) : (
      <AppCircularProgressIndicator radius={10} strokeWidth={3} />
    );
  // Errors are checked before `change` is used. Otherwise a failed catalogue would show the
  // progress indicator, with no way to reload.
  return (
    <div className={styles.designHead}>
      <h2 className={page.heading}>{l10n.characterDesign}</h2>
      {hasNoDetail || catalogue === 'error' ? (
        <AppErrorContent.connectionError onReload={reload} />
      ) : (
        change
      )}
    </div>
  );
}
