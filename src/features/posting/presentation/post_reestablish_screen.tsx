import { useState } from 'react';
import { ContestEntryBox } from '@/features/contest/presentation/contest_entry_box';
import { useEntryChoice } from '@/features/contest/presentation/use_entry_choice';
import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { type Post, previewUrlOf } from '@/features/post/domain/post';
import {
  promptStatusOf,
  rangeOfPromptStatus,
} from '@/features/post/domain/prompt_publication_range';
import { publishPostUpdate } from '@/features/post/state/post_bus';
import { useBuildContext, useForm } from '@/router';
import type { PostReestablishRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { editsInFlightProvider } from '@/shared/network/edits_in_flight';
import { tellFailure } from '@/shared/presentation/app_async_action';
import { hashtagsList } from '@/shared/presentation/partial_text/app_partial_text';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef } from '@/state/react';
import { confirmHashtags } from './confirm_hashtags';
import { PostForm } from './post_form';
import { PromptVisibility } from './prompt_visibility';

/** Older posts were stored without a prompt. */
const promptsKeptSince = Date.UTC(2023, 8, 25);

/** Lets authors edit a post's caption, its contest entry and who sees its prompt. */
export function PostReestablishScreen({ post, promptStatus }: PostReestablishRouteArgs) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const edits = ref.read(editsInFlightProvider);
  const editKey = `post ${post.pictureId}`;
  const [saved] = useState(() => edits.appliedTo(editKey, { caption: post.caption, promptStatus }));
  const [caption, setCaption] = useState(saved.caption);
  // The code itself, as the service may have more ranges than this client knows.
  const [visibility, setVisibility] = useState(saved.promptStatus);
  const entry = useEntryChoice(post);
  useForm({ caption, visibility, isEntryChanged: entry.isChanged });

  const save = async () => {
    const { pictureId } = post;
    const hashtags = hashtagsList(caption);
    if (!(await confirmHashtags(context, ref, hashtags))) return;
    const changes = { caption, promptStatus: visibility };
    const answer = await edits.save(editKey, changes, () =>
      ref.read(postRepositoryProvider).updatePostSettings({ pictureId, hashtags, ...changes }),
    );
    if (!answer.ok) return tellFailure(context, ref, answer);
    publishPostUpdate(ref, pictureId, changes);
    void entry.send();
    if (context.mounted) context.close();
    else showToast(context, ref, l10n.editContentSaved);
  };
  return (
    <PostForm
      pictureUrl={previewUrlOf(post)}
      caption={caption}
      onCaptionChanged={setCaption}
      submitText={l10n.save}
      onSubmit={save}
    >
      <ContestEntryBox isChosen={entry.isChosen} onChanged={entry.choose} />
      {hasOwnPrompt(post) && (
        <PromptVisibility
          range={rangeOfPromptStatus(visibility)}
          onChanged={(range) => setVisibility(promptStatusOf[range])}
        />
      )}
    </PostForm>
  );
}

function hasOwnPrompt({ isI2i, themeId, createdAt }: Post): boolean {
  return !isI2i && themeId === undefined && createdAt.getTime() > promptsKeptSince;
}
