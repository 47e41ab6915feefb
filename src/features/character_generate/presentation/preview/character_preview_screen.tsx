import { useState } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { GenerateBottomWidget } from '@/features/gen_common/presentation/generate_bottom_widget';
import { PostCancelButton } from '@/features/gen_common/presentation/post_cancel_button';
import { useBackInterceptor, useBuildContext, useForm } from '@/router';
import type { V3CharacterPreviewRouteArgs } from '@/router/routes';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { getCurrentHistory } from '../../domain/character_generate_history';
import styles from './character_preview_screen.module.css';
import { endPreview, registerAvatar, retryAvatar } from './preview_actions';
import { PreviewPictures } from './preview_pictures';

const longestName = 15;

/** Names and saves a confirmed design. Closes with its `PreviewEnd`. */
export function V3CharacterPreviewScreen(args: V3CharacterPreviewRouteArgs) {
  const { design, sourceCharacter } = args;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const entry = useWatch(design.historyProvider, getCurrentHistory);
  const isFirst = useWatch(charactersProvider, ({ characters }) => characters.length === 0);
  const [avatarName, setAvatarName] = useState(sourceCharacter?.avatarName ?? '');
  const { avatarId, standingImage, distortingImage = {} } = entry ?? {};
  useForm({ avatarId, avatarName }, {});
  useBackInterceptor(() => true);
  useOnMount(() => ref.invalidate(asyncDiamondProvider));

  const characterId = sourceCharacter?.characterId;
  const complete =
    avatarId === undefined || distortingImage.image === undefined
      ? undefined
      : () =>
          registerAvatar(
            context,
            ref,
            { avatarId, avatarName, characterId, distortingImage },
            isFirst,
          );

  return (
    <div className={styles.screen}>
      <AppPage
        className={styles.body}
        head={
          <AppBar
            title={l10n.yourAnimeCharacter}
            leading={
              <PostCancelButton iconSize={20} onCancel={() => endPreview(context, 'dropped')} />
            }
          />
        }
      >
        <div className={styles.name}>
          <h2 className={styles.label}>{l10n.name}</h2>
          <AppTextFormField
            value={avatarName}
            onChanged={setAvatarName}
            label={l10n.name}
            hintText={l10n.tutorialSettingAvatarName}
            maxLength={longestName}
            counterText=""
            textInputAction="done"
          />
          <p className={styles.rule}>{l10n.within15Characters}</p>
        </div>
        <PreviewPictures
          fullBody={standingImage?.image}
          chibi={distortingImage.image}
          onRemake={() => retryAvatar(context, ref, sourceCharacter === undefined)}
        />
      </AppPage>
      <GenerateBottomWidget>
        <AppElevatedButton text={l10n.complete} width="100%" height={s(48)} onPressed={complete} />
      </GenerateBottomWidget>
    </div>
  );
}
