import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { onResume } from '@/platform/app_life';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { orReadAgain } from '@/shared/network/or_read_again';
import { asyncProvider, provider, type Ref } from '@/state';
import { requestXAppPostCount, requestXDisconnect, requestXLink } from '../data/x_link_requests';

/** The link is made outside the client, so it is read again whenever the app resumes. */
export const connectXSettingProvider = asyncProvider(
  async (ref) => {
    ref.onDispose(onResume(() => ref.invalidateSelf()));
    return valueOrThrow(await requestXLink(ref));
  },
  { name: 'connectXSettingProvider' },
);

export async function disconnectX(ref: Ref): Promise<Result<unknown>> {
  const result = await orReadAgain(requestXDisconnect(ref), async () => {
    const link = await requestXLink(ref);
    return link.ok && !link.value.isLinkSuccess ? success(undefined) : undefined;
  });
  ref.invalidate(connectXSettingProvider);
  // The link has raised the ticket limit.
  ref.invalidate(asyncDiamondProvider);
  return result;
}

const xAppPostCountAnswerProvider = asyncProvider(requestXAppPostCount, {
  name: 'xAppPostCountAnswerProvider',
});

/** How many posts everybody has shared to X in the current period; 0 while that is not known. */
export const xAppPostCountProvider = provider(
  (ref) => {
    const answer = ref.watch(xAppPostCountAnswerProvider).value;
    return answer?.ok ? answer.value : 0;
  },
  { name: 'xAppPostCountProvider' },
);
