import { onResume } from '@/platform/app_life';
import { asyncProvider, provider } from '@/state';
import { requestXAppPostCount, requestXLink } from '../data/x_link_requests';

/** The link is made outside the client, so it is read again whenever the person comes back. */
export const connectXSettingProvider = asyncProvider(
  async (ref) => {
    ref.onDispose(onResume(() => ref.invalidateSelf()));
    const link = await requestXLink(ref);
    if (!link.ok) throw link.error;
    return link.value;
  },
  { name: 'connectXSettingProvider' },
);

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
