import { connectXSettingProvider, xAppPostCountProvider } from '@/features/x_link/state/x_link';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { provider } from '@/state';

/** Posts can be shared to X only if `linked`. */
export type XSharing = 'loading' | 'failed' | 'overLimit' | 'notLinked' | 'linked';

export const xSharingProvider = provider(
  (ref): XSharing => {
    const setting = ref.watch(connectXSettingProvider);
    const appPostCount = ref.watch(xAppPostCountProvider);
    const { xAppPostLimit, xUserPostLimit } = ref.watch(abTestConfigProvider);
    if (setting.kind === 'error') return 'failed';
    if (setting.value === undefined) return 'loading';
    const { isLinkSuccess, postCount = 0 } = setting.value;
    if (appPostCount >= xAppPostLimit || postCount >= xUserPostLimit) return 'overLimit';
    return isLinkSuccess ? 'linked' : 'notLinked';
  },
  { name: 'xSharingProvider' },
);
