import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { type Ref, valueKey } from '@/state';

const key = 'sentPosts';
const mostKept = 20;

/** What tells the attempts to publish a picture from each other. */
interface SentPost {
  readonly pictureId: string;
  readonly caption: string;
  readonly promptStatus: number;
}

/** Call it before sending: the client may be closed before it hears whether the post was accepted. */
export function rememberSentPost(ref: Ref, post: SentPost): void {
  const sent = ref.read(preferenceProvider).getTextList(key) ?? [];
  void savePersonalText(ref, key, [nameOf(post), ...sent].slice(0, mostKept));
}

/** Whether this client has sent a post as it is now. Otherwise, it is the work of another device. */
export function wasSentFromHere(ref: Ref, post: SentPost): boolean {
  return ref.read(preferenceProvider).getTextList(key)?.includes(nameOf(post)) ?? false;
}

function nameOf({ pictureId, caption, promptStatus }: SentPost): string {
  // A backend may trim what it stores.
  return valueKey([pictureId, caption.trim(), promptStatus]);
}
