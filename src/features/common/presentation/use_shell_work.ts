import { useEffect } from 'react';
import { timelinePostsProvider } from '@/features/post/state/home_feeds';
import { selectedHomeActiveTabStreamControllerProvider } from '@/features/posting/state/after_post';
import { type BuildContext, useBuildContext } from '@/router';
import type { TabsRouter } from '@/router/tabs_router';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { deviceIdManagerProvider } from '@/shared/services/device_id_manager';
import { pushProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { celebratePost } from './celebrate_post';
import { runLaunchSequence } from './launch/launch_sequence';
import { preloadLikelyPages } from './likely_pages';
import { openPushMessage } from './links/open_push_message';
import { followQuickActions } from './links/quick_actions';

/** Starts the background work for a signed-in user, once per shell, after its first frame. */
export function useShellWork(tabs: TabsRouter, isLaunch: boolean): void {
  const context = useBuildContext();
  const ref = useProviderRef();
  useEffect(() => {
    const stops = [
      followQuickActions(context, ref),
      preloadLikelyPages(context),
      // Keeps the timeline loaded for the Home tab, and subscribed to new posts.
      ref.listen(timelinePostsProvider, () => {}),
      ref.read(pushProvider).onOpened((message) => openPushMessage(context, ref, tabs, message)),
      ref.read(selectedHomeActiveTabStreamControllerProvider).add((post) => {
        void celebratePost(context, ref, post);
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [context, ref, tabs]);
  useOnMount(() => {
    registerDevice(context, ref);
    void runLaunchSequence(context, ref, isLaunch);
  });
}

function registerDevice({ l10n }: BuildContext, ref: Ref): void {
  const manager = ref.read(deviceIdManagerProvider);
  void manager.registerDeviceIdOneTime(l10n.localeName);
  void manager.registerDeviceId(l10n.localeName);
}
