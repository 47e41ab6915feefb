/*
 * Renders the prompt section of a post and picks one of two bodies for it: an invitation to follow
 * the author, or a list with the prompt, the model and a note on style transfer. The post comes in
 * as a prop and goes down unchanged, and each part derives what it shows from it. Both the section
 * and the prompt field ask maySeePrompt, so the text is displayed, copied or offered for
 * generation only after that check. Following, copying and generating are handed to shared helpers
 * with the build context.
 */
import { LockSimpleIcon } from '@phosphor-icons/react/dist/csr/LockSimple';
import { navigateToGenerateScreenWithWord } from '@/features/gen_common/presentation/start_generate_settings';
import { aiModelName } from '@/features/gen_common/state/ai_model_name';
import type { Post } from '@/features/post/domain/post';
import { promptStatusOf } from '@/features/post/domain/prompt_publication_range';
import { maySeePrompt } from '@/features/post/domain/prompt_visibility';
import { onFollow } from '@/features/profile/presentation/on_follow';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { copyText } from '@/shared/presentation/copy_text';
import { useLongPress } from '@/shared/presentation/gestures/use_long_press';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { DetailSection } from './detail_section';
import { missionDelay } from './mission_delay';
import styles from './prompt_block.module.css';

interface Props {
  readonly post: Post;
}

/** The prompt and the model of a picture, if the author lets the viewer see them. */
export function PromptBlock({ post }: Props) {
  const l10n = useL10n();
  const isVisible = maySeePrompt(post);
  // Only a hidden prompt with the status followersOnly leads to the invitation to follow. A prompt
  // hidden for another reason still gets the list, where the prompt's row says that it is private
  // while the model's row stays.
  const needsFollow = !isVisible && post.promptStatus === promptStatusOf.followersOnly;
  // The button needs a prompt that is both visible and not empty, because the generate screen is
  // opened with that text.
  return (
    <DetailSection
      title={l10n.promptSettings}
      action={isVisible && post.prompt !== '' && <GenerateFromPromptButton post={post} />}
    >
      {needsFollow ? (
        <PromptFollowerBlock username={post.userName} />
      ) : (
        <PromptModelList post={post} />
      )}
    </DetailSection>
  );
}

function GenerateFromPromptButton({ post }: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const context = useBuildContext();
  const generate = () => {
    ref.read(amplitudeServiceProvider).logEvent('createFromWord');
    void navigateToGenerateScreenWithWord(context, post.prompt);
  };
  return (
    <AppElevatedButton
      text={l10n.generateFromThisPrompt}
      height={s(34)}
      fontSize={s(12)}
      onPressed={generate}
    />
  );
}

function PromptModelList({ post }: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  // The model's name doesn't depend on maySeePrompt. When aiModelName finds none, the row falls
  // back to the same private text that a hidden prompt gets.
  return (
    <dl className={styles.list}>
      <dt>{l10n.reflectElements}</dt>
      <ShowPromptField post={post} />
      <dt>{l10n.model}</dt>
      <dd>{aiModelName(ref, post.model) ?? l10n.postWordIsPrivate}</dd>
      {post.isStyleTransfer && (
        <>
          <dt>{l10n.styleTransfer}</dt>
          <dd>{l10n.genSettingUsedStyleTransfer}</dd>
        </>
      )}
    </dl>
  );
}

function ShowPromptField({ post }: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const context = useBuildContext();
  // This hook has to stay above the returns below, since React needs the same hooks in the same
  // order on each render. Its handlers are attached only in the last return, so the private and
  // empty texts can't be copied by a long press.
  const longPress = useLongPress(() => void copyText(context, ref, post.prompt));
  if (!maySeePrompt(post)) return <dd>{l10n.postWordIsPrivate}</dd>;
  if (post.prompt === '') {
    // The service sends a prompt for followees as an empty string to everybody else.
    const isWithheld = post.promptStatus === promptStatusOf.followingUsersOnly;
    // With an empty prompt, followingUsersOnly reads as private and any other status reads as
    // none.
    return <dd>{isWithheld ? l10n.postWordIsPrivate : l10n.none}</dd>;
  }
  return (
    <dd className={styles.prompt} {...longPress}>
      {post.prompt}
    </dd>
  );
}

function PromptFollowerBlock({ username }: { readonly username: string }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const context = useBuildContext();
  // The values isFollow and isMe are fixed, not looked up: PromptBlock renders this only after
  // maySeePrompt has refused a followersOnly prompt.
  return (
    <div className={styles.forFollowers}>
      <LockSimpleIcon className={styles.lock} />
      <p>{l10n.onlyFollowersCanView}</p>
      <AppOutlinedButton
        text={l10n.doFollow}
        width={s(160)}
        height={s(36)}
        foregroundColor="var(--primary)"
        onPressed={() =>
          onFollow(context, ref, { username, isFollow: false, isMe: false, missionDelay })
        }
      />
    </div>
  );
}
