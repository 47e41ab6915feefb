/*
 * Renders one history entry as a card with its thumbnail, settings, status, remaining time and
 * actions. `useHistoryPicture` first turns the entry into a picture, and apart from the remaining
 * time the card's contents come from that picture, so its parts agree with each other.
 * `useCardUpscale` follows the same picture and adds a second thumbnail while an upscale result
 * waits for the user's choice. An action that the picture doesn't allow is passed as undefined,
 * which disables its button.
 */
import { ArrowsClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowsClockwise';
import { EyeIcon } from '@phosphor-icons/react/dist/csr/Eye';
import { PaperPlaneTiltIcon } from '@phosphor-icons/react/dist/csr/PaperPlaneTilt';
import { SparkleIcon } from '@phosphor-icons/react/dist/csr/Sparkle';
import type { Ref } from 'react';
import { isCharacterImage } from '@/features/gen_common/domain/generated_image';
import type { GenerateHistory } from '@/features/gen_common/history/domain/generate_history';
import {
  isShortCutToPostScreenAvailable,
  remainingTimeText,
  showsPrompt,
  typeText,
  upScaleStatusText,
} from '@/features/gen_common/history/domain/history_card';
import { useHistoryPicture } from '@/features/gen_common/history/presentation/use_history_picture';
import { isUpscaleAvailable } from '@/features/gen_common/upscale/domain/upscale_rules';
import { upscaleFromHistory } from '@/features/gen_common/upscale/presentation/upscale_from_history';
import { navigateToGenPageWithSameSetting } from '@/features/gen_preview/presentation/navigate_to_gen_page_with_same_setting';
import { useBuildContext, usePageIsVisible } from '@/router';
import { PostSettingsRoute } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef } from '@/state/react';
import { openHistoryPicture } from '../open_history_picture';
import { CardModel } from './card_model';
import { CardPrompt } from './card_prompt';
import { CardThumbnail } from './card_thumbnail';
import styles from './generate_history_card.module.css';
import { HistoryCardActionButton } from './history_card_action_button';
import { TypeIcon } from './type_icon';
import { useCardUpscale } from './use_card_upscale';

/**
 * `ref` receives the card's outer element, so that a parent can point at it, as the history screen
 * does for its first card.
 */
interface Props {
  readonly entry: GenerateHistory;
  readonly ref?: Ref<HTMLElement>;
}

/** A picture of the last 24 hours, with its settings and its remaining time. */
export function GenerateHistoryCard({ entry, ref: element }: Props) {
  const l10n = useL10n();
  const names = useControlNames();
  const context = useBuildContext();
  const ref = useProviderRef();
  const picture = useHistoryPicture(entry);
  // Undefined in every state except `selectUpScaleResult`, so the second thumbnail disappears as
  // soon as the choice is made.
  const upscaledUrl = useCardUpscale(picture);
  // Renders the card whenever the page becomes visible, which updates the remaining time.
  usePageIsVisible();

  // Shared by the large unlabelled button and the enlarge button. Only the enlarge button is
  // disabled while `rawImageUrl` is empty.
  const open = () => openHistoryPicture(context, ref, picture);
  // `void` drops what `push` returns, so the action button gets nothing to wait for while the
  // pushed page is open.
  const post = () => void context.push(PostSettingsRoute({ dto: picture }));
  // This action and `upscale` hand back the result of their call, unlike `post`, so it reaches the
  // button's busy handling.
  const reopenSettings = () => navigateToGenPageWithSameSetting(context, ref, picture);
  const upscale = () => upscaleFromHistory(context, ref, picture);
  // Character pictures show no model and can't be reopened with the same settings, so this flag
  // decides both.
  const isCharacter = isCharacterImage(picture);
  // Also names the large button when there is no prompt. The `||` there matters: with `??` an
  // empty prompt would leave the button without a name.
  const type = typeText(l10n, picture);
  // An empty text means that there is nothing to report, and the status block is then left out
  // together with its label.
  const status = upScaleStatusText(l10n, picture);
  // The second thumbnail is a copy of the picture with only the address replaced, so it keeps the
  // original's width, height and status. The remaining time is computed from the clock while
  // rendering, so it stands still between renders. Of the four actions, only the upscale sets
  // `holds`, and it stays disabled for 5 seconds afterwards.
  return (
    <article ref={element} className={styles.card}>
      <div className={styles.main}>
        <button
          type="button"
          className={styles.open}
          aria-label={picture.rawPrompt || type}
          onClick={open}
        />
        <CardThumbnail picture={picture} />
        {upscaledUrl && <CardThumbnail picture={{ ...picture, compressedImageUrl: upscaledUrl }} />}
        <div className={styles.information}>
          <span className={styles.type}>
            <TypeIcon picture={picture} />
            {type}
          </span>
          {showsPrompt(picture) && <CardPrompt text={picture.rawPrompt ?? ''} />}
          {!isCharacter && <CardModel type={picture.type} id={picture.aiModelId} />}
          {status !== '' && (
            <div>
              <p className={styles.label}>{l10n.status}</p>
              <p className={styles.value}>{status}</p>
            </div>
          )}
          <p className={styles.time}>{remainingTimeText(l10n, entry.time, Date.now())}</p>
        </div>
      </div>
      <div className={styles.actions}>
        <HistoryCardActionButton
          icon={<PaperPlaneTiltIcon weight="bold" />}
          label={l10n.submit}
          onPressed={isShortCutToPostScreenAvailable(picture) ? post : undefined}
        />
        <HistoryCardActionButton
          icon={<ArrowsClockwiseIcon weight="bold" />}
          label={l10n.createWithThisPromptSettings}
          onPressed={isCharacter ? undefined : reopenSettings}
        />
        <HistoryCardActionButton
          icon={<SparkleIcon weight="bold" />}
          label={l10n.upscale}
          holds
          waitSeconds={5}
          onPressed={isUpscaleAvailable(picture) ? upscale : undefined}
        />
        <HistoryCardActionButton
          icon={<EyeIcon weight="bold" />}
          label={names.enlarge}
          onPressed={picture.rawImageUrl === '' ? undefined : open}
        />
      </div>
    </article>
  );
}
