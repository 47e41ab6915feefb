/*
 * Sends the requests that read or change a single post, and keeps nothing between calls. Edits and
 * pins hand `orReadAgain` a second look, which fetches the post through `getPost` and compares it
 * with what was asked for. Likes and new pins go through `withRefusalCode` instead or as well,
 * which is given the refusals that callers can tell apart. The moderation requests only send the
 * post's id to different paths.
 */
import { missionOf } from '@/features/quest/data/mission_response';
import type { Mission } from '@/features/quest/domain/mission';
import { type Result, resultOf, success } from '@/shared/domain/result';
import { jsonMap, listAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { orReadAgain } from '@/shared/network/or_read_again';
import { withRefusalCode } from '@/shared/network/refusal';
import { provider } from '@/state';
import type { Post } from '../domain/post';
import type { PostRelatedCharacter } from '../domain/post_related_character';
import { readPost, readPostRelatedCharacter } from './post_response';

interface PostSettings {
  readonly pictureId: string;
  readonly caption: string;
  readonly hashtags: readonly string[];
  readonly promptStatus: number;
}

export interface FavoriteAnswer {
  /** Whether the request has added a like, as opposed to removing one. */
  readonly hasLiked: boolean;
  readonly mission: Mission | undefined;
}

/**
 * Pairs the code for callers with the wording of the service. `as const` keeps the codes as
 * literal types, not plain strings.
 */
const likeRefusals = [['alreadyLiked', 'already liked in another account on this device']] as const;

const pinRefusals = [['limitExceeded', '3 pictures are already pinned.', 400]] as const;

/**
 * Shared by the requests whose body must not be encoded as JSON. The others leave the option out.
 */
const asForm = { enableJsonEncode: false };

/** The requests about one post. */
class PostRepository {
  constructor(private readonly client: AppHttpClient) {}

  getPost(pictureId: string): Promise<Result<Post>> {
    // Encoding keeps the id a single path segment, even if it holds a slash or a question mark.
    const path = `v3/picture/pictures/${encodeURIComponent(pictureId)}`;
    return resultOf(async () => readPost(await this.client.get(path)));
  }

  getRelatedCharacters(pictureId: string): Promise<Result<readonly PostRelatedCharacter[]>> {
    const path = `v3/picture/related-characters/?picture_id=${encodeURIComponent(pictureId)}`;
    return resultOf(async () =>
      listAt(await this.client.get(path), 'results', (entry) =>
        readPostRelatedCharacter(jsonMap(entry)),
      ),
    );
  }

  updatePostSettings(settings: PostSettings): Promise<Result<void>> {
    const { pictureId, caption, hashtags, promptStatus } = settings;
    const change = resultOf(async () => {
      // Caption, prompt status and hashtags go out together, whichever of them was edited. The
      // status is sent as text, so 2 becomes `'2'`, and each save also sends `is_archive` as
      // `'false'`.
      await this.client.patch(`picture/update/${encodeURIComponent(pictureId)}/`, {
        caption,
        prompt_status: String(promptStatus),
        is_archive: 'false',
        hashtags,
      });
    });
    // A `Post` carries no hashtags, so the caption and prompt status decide whether the save is
    // there. Undefined means that this look could not confirm it.
    return orReadAgain(change, async () => {
      const post = await this.getPost(pictureId);
      const isSaved =
        post.ok && post.value.caption === caption && post.value.promptStatus === promptStatus;
      return isSaved ? success(undefined) : undefined;
    });
  }

  /** Toggles the like: the same request adds and removes it. */
  postFavorite(pictureId: string): Promise<Result<FavoriteAnswer>> {
    // Since the request is a toggle, sending it twice undoes it. Don't repeat it without knowing
    // how the first one ended.
    const request = resultOf(async () => {
      const requestBody = { picture_id: pictureId };
      const answer = await this.client.post('favorite/', { requestBody, ...asForm });
      // Any `detail` other than `favorite`, or none, counts as a removed like.
      return { hasLiked: answer.detail === 'favorite', mission: missionOf(answer) };
    });
    return withRefusalCode(request, likeRefusals);
  }

  /** Returns whether the service has done it. A fourth pin fails with `limitExceeded`. */
  pinPicture(pictureId: string): Promise<Result<boolean>> {
    // Only pinning gets the refusal codes, as lifting a pin can't go over the limit.
    return withRefusalCode(this.#changePin('register', pictureId), pinRefusals);
  }

  unPinPicture(pictureId: string): Promise<Result<boolean>> {
    return this.#changePin('lift', pictureId);
  }

  addPostsToSafetyTimeline(pictureId: string): Promise<Result<void>> {
    return this.#moderate('v4/timeline/add/adminchoice/', pictureId, asForm);
  }

  postNSFW(pictureId: string): Promise<Result<void>> {
    return this.#moderate('admin/nsfw/', pictureId);
  }

  postShadowban(pictureId: string): Promise<Result<void>> {
    return this.#moderate('admin/shadowban/', pictureId);
  }

  cancelBanNsfwPost(pictureId: string): Promise<Result<void>> {
    return this.#moderate('nsfw/revive/', pictureId);
  }

  /**
   * `action` is both a part of the path and the state to expect afterwards: `register` expects a
   * pinned post, `lift` one that is not.
   */
  #changePin(action: 'register' | 'lift', pictureId: string): Promise<Result<boolean>> {
    const change = resultOf(async () => {
      const form = { picture_id: pictureId };
      const answer = await this.client.patch(`v2/picture/pin/${action}/`, form, asForm);
      // Another message gives a successful result that holds false, not a failure. Callers have to
      // look at both.
      return answer.message === 'OK';
    });
    return orReadAgain(change, async () => {
      const post = await this.getPost(pictureId);
      // `isPinned` is undefined when the answer lacks the field. That equals neither true nor
      // false, so it confirms neither action.
      const isDone = post.ok && post.value.isPinned === (action === 'register');
      return isDone ? success(true) : undefined;
    });
  }

  /**
   * Callers that pass no `options` get the client's defaults, as spreading undefined adds nothing.
   * The answer is dropped: a request that does not throw counts as done.
   */
  #moderate(path: string, pictureId: string, options?: typeof asForm): Promise<Result<void>> {
    return resultOf(async () => {
      await this.client.post(path, { requestBody: { picture_id: pictureId }, ...options });
    });
  }
}

export const postRepositoryProvider = provider(
  (ref) => new PostRepository(ref.watch(appHttpClientProvider)),
  { name: 'postRepositoryProvider' },
);
