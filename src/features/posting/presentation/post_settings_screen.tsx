import { useState } from 'react';
import { halloweenContestId } from '@/features/contest/domain/contest_data';
import { ContestEntryBox } from '@/features/contest/presentation/contest_entry_box';
import { entryPictureToContest } from '@/features/contest/presentation/contest_handlers';
import { hashtagProvider } from '@/features/gen_common/state/post_hashtag';
import { promptStatusOf } from '@/features/post/domain/prompt_publication_range';
import { userPostsProvider } from '@/features/post/state/user_posts';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { L10n } from '@/gen_l10n/l10n';
import { useBuildContext, useForm } from '@/router';
import type { PostSettingsRouteArgs } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { GeneratePrefsDataSource } from '@/shared/config/generate_prefs_data_source';
import { useL10n } from '@/shared/l10n/use_l10n';
import { hashtagsList } from '@/shared/presentation/partial_text/app_partial_text';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { xSharingProvider } from '../state/x_sharing';
import { handlePosted } from './handle_posted';
import { PostForm } from './post_form';
import { postPicture } from './post_picture';
import { PromptVisibility } from './prompt_visibility';
import { XSharingSection } from './x_sharing_section';

/** The settings for the post of a finished picture. */
export function PostSettingsScreen({ dto, initialPublicationRange }: PostSettingsRouteArgs) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const [caption, setCaption] = useState(() => initialCaption(ref, l10n));
  const [range, setRange] = useState(initialPublicationRange ?? 'followersOnly');
  const [wantsX, setWantsX] = useState(true);
  const [isEntry, setEntry] = useState(false);
  useForm({ caption, range, wantsX, isEntry });
  const xSharing = useWatch(xSharingProvider);
  const isXReleased = useWatch(abTestConfigProvider, (config) => config.isXConnectReleased);
  const username = useWatch(myProfileNotifierProvider, (user) => user.username);
  const hasPosts = useWatch(userPostsProvider(username), (feed) => feed.items.length > 0);

  const publish = async () => {
    const draft = {
      picture: dto,
      caption,
      hashtags: hashtagsList(caption),
      promptStatus: promptStatusOf[range],
      isPostX: xSharing === 'linked' && wantsX,
    };
    const publication = postPicture(context, ref, draft, () => {
      if (!isEntry) return;
      void entryPictureToContest(context, ref, halloweenContestId, dto.pictureId, publication);
    });
    const posted = await publication;
    if (posted === undefined) return;
    // The value from before the press: by now the feed contains the new post.
    handlePosted(context, ref, posted, hasPosts);
  };
  return (
    <PostForm
      pictureUrl={dto.previewImageUrl}
      caption={caption}
      onCaptionChanged={setCaption}
      submitText={l10n.submit}
      onSubmit={publish}
    >
      <ContestEntryBox isChosen={isEntry} onChanged={setEntry} />
      {dto.type === 't2i' && <PromptVisibility range={range} onChanged={setRange} />}
      {isXReleased && (
        <XSharingSection sharing={xSharing} isChosen={wantsX} onChanged={setWantsX} />
      )}
    </PostForm>
  );
}

function initialCaption(ref: Ref, l10n: L10n): string {
  const greeting = GeneratePrefsDataSource.hasNotPostedYet(ref) ? l10n.firstPostHashtag : '';
  return [ref.read(hashtagProvider), greeting].filter((tag) => tag !== '').join(' ');
}
