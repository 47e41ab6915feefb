/*
 * Publishes a picture and settles cases in which the answer alone doesn't tell whether it worked.
 * The draft is first remembered on this client, then sent, and readAnswer turns the status into a
 * PostAnswer. The request and the find function go to orReadAgain, which can look the post up on
 * the service instead. That lookup relies on the remembered attempts, so the order of these steps
 * matters.
 */
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { inviteMissionOf } from '@/features/invite/data/invite_mission_response';
import type { InviteMission } from '@/features/invite/domain/invite_mission';
import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { originalUrlOf } from '@/features/post/domain/post';
import { missionOf } from '@/features/quest/data/mission_response';
import type { Mission } from '@/features/quest/domain/mission';
import { type Result, success } from '@/shared/domain/result';
import type { JsonMap } from '@/shared/model/json';
import { directRequest } from '@/shared/network/direct_request';
import { type HttpAnswer, jsonOf } from '@/shared/network/http_answer';
import { orReadAgain } from '@/shared/network/or_read_again';
import { encode } from '@/shared/utils/encode';
import type { Ref } from '@/state';
import { rememberSentPost, wasSentFromHere } from './sent_posts';

/** A picture with the settings for its post. */
export interface PostDraft {
  readonly picture: GeneratedImage;
  readonly caption: string;
  readonly hashtags: readonly string[];
  readonly promptStatus: number;
  readonly isPostX: boolean;
}

/**
 * Only a direct answer can carry missions. A post confirmed by reading it again is 'published'
 * too, but with both missions undefined.
 */
export type PostAnswer =
  | {
      readonly kind: 'published';
      readonly mission: Mission | undefined;
      readonly inviteMission: InviteMission | undefined;
    }
  | { readonly kind: 'sensitive' }
  | { readonly kind: 'refused' };

export async function postPicturePost(
  ref: Ref,
  { picture, caption, hashtags, promptStatus, isPostX }: PostDraft,
): Promise<Result<PostAnswer>> {
  const { pictureId, isEdit, bytes, rawImageUrl } = picture;
  // Has to come before the request: find accepts a stored post only if its picture, trimmed
  // caption and prompt status match a remembered attempt.
  rememberSentPost(ref, { pictureId, caption, promptStatus });
  // An edited picture is sent as encoded bytes if they are at hand, otherwise by its address. The
  // hashtags travel as JSON inside the form: the tags a and b become {"hashtags":["a","b"]}.
  const publication = directRequest(ref, {
    method: 'POST',
    path: '/picture/post/',
    form: {
      picture_id: pictureId,
      caption,
      is_edit: isEdit,
      image: isEdit && bytes ? await encode(bytes) : rawImageUrl,
      prompt_status: promptStatus,
      is_post_x: isPostX,
      json: JSON.stringify({ hashtags }),
    },
    errorType: 'postPictureError',
    read: readAnswer,
  });
  // Gives undefined whenever the stored post can't be confirmed as the result of this client's
  // attempts, and a success otherwise.
  const find = async () => {
    const repository = ref.read(postRepositoryProvider);
    const post = await repository.getPost(pictureId);
    if (!post.ok || !wasSentFromHere(ref, post.value)) return undefined;
    // It was published before this edit, which can't be added any more.
    if (isEdit && originalUrlOf(post.value) === rawImageUrl) return undefined;
    // Suppose an attempt with the caption "A" got through unnoticed and the user now sends "B".
    // The stored "A" is recognized as sent from here but isn't what is wanted, so the settings are
    // updated to "B"; if that update fails, nothing is confirmed.
    const isAsWanted = post.value.caption === caption && post.value.promptStatus === promptStatus;
    const settings = { pictureId, caption, hashtags, promptStatus };
    if (!isAsWanted && !(await repository.updatePostSettings(settings)).ok) return undefined;
    return success({
      kind: 'published' as const,
      mission: undefined,
      inviteMission: undefined,
    });
  };
  // A picture can be published only once: a refusal may mean that it already is, perhaps by an
  // earlier attempt with another text, which this one replaces.
  return orReadAgain(publication, find, ({ kind }) => kind === 'refused');
}

function readAnswer(answer: HttpAnswer): PostAnswer | undefined {
  const json = readableJsonOf(answer);
  if (answer.statusCode === 200) {
    return { kind: 'published', mission: missionOf(json), inviteMission: inviteMissionOf(json) };
  }
  // Statuses other than 200 and 400 give no answer at all: a 500 says nothing certain about the
  // picture.
  if (answer.statusCode !== 400) return undefined;
  // An unreadable body has become an empty object by now, so a 400 without usable JSON counts as
  // 'refused', the kind that makes the caller look the post up.
  return { kind: json.error === 'nsfw post' ? 'sensitive' : 'refused' };
}

/** The body is optional: the status alone says whether the picture is published. */
function readableJsonOf(answer: HttpAnswer): JsonMap {
  try {
    return jsonOf(answer);
  } catch {
    return {};
  }
}
