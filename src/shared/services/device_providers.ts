import type { Analytics } from '@/platform/cloud/analytics';
import type { Attribution } from '@/platform/cloud/attribution';
import type { CrashReporter } from '@/platform/cloud/crash';
import type { Documents } from '@/platform/cloud/documents';
import type { Push } from '@/platform/cloud/push';
import type { RemoteConfig } from '@/platform/cloud/remote_config';
import type { ContestBonusHistory, LoginHistory } from '@/platform/object_store/model';
import type { Box } from '@/platform/object_store/object_store';
import type { SecureStore } from '@/platform/secure_store';
import { overriddenProvider } from '@/state';

/** Services of the device and the cloud, which start-up creates and passes to the container. */
export const secureStoreProvider = overriddenProvider<SecureStore>('secureStoreProvider');
export const remoteConfigProvider = overriddenProvider<RemoteConfig>('remoteConfigProvider');
export const crashReporterProvider = overriddenProvider<CrashReporter>('crashReporterProvider');
export const documentsProvider = overriddenProvider<Documents>('documentsProvider');
export const analyticsProvider = overriddenProvider<Analytics>('analyticsProvider');
export const attributionProvider = overriddenProvider<Attribution>('attributionProvider');
export const pushProvider = overriddenProvider<Push>('pushProvider');
export const loginHistoryBoxProvider =
  overriddenProvider<Box<LoginHistory>>('loginHistoryBoxProvider');
export const contestBonusHistoryBoxProvider = overriddenProvider<Box<ContestBonusHistory>>(
  'contestBonusHistoryBoxProvider',
);
