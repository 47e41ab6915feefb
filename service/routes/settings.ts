/*
 * Gives a client its configuration in one answer that needs no sign-in. Service addresses are
 * built from the origin of the request, so the same code works under whatever host the client
 * reached.
 */
import type { App } from '../http';
import { tutorialThemeIds } from '../seed/themes';

/** The settings for a client of this service. All hosts are the one that was asked. */
export function register(app: App): void {
  app.get('/settings.json', ({ origin }) => ({
    apiHost: origin,
    webSocketHost: `${origin.replace(/^http/, 'ws')}/ws`,
    preProcessHost: origin,
    depthPreProcessHost: origin,
    statusHost: origin,
    storageHost: origin,
    cloudHost: origin,
    translationHost: origin,
    accountWindowUrl: `${origin}/cloud/sign-in/`,
    confirmationSender: 'no-reply@velmora.example',
    webBaseUrl: `${origin}/web`,
    storeListingUrl: `${origin}/web/store/`,
    communityChatUrl: `${origin}/web/community/`,
    xAccountUrl: `${origin}/web/x/`,
    xComposerUrl: `${origin}/web/x-post/`,
    lineShareUrl: `${origin}/web/line/R/share`,
    objectionFormUrl: `${origin}/web/objection/`,
    objectionFormDisplayLink: 'velmora.example/objection',
    reviewerAccountIds: [],
    tutorialThemeIds,
    crashCollection: true,
    enableNurture: false,
    platform: {
      apiKey: 'local-service-key',
      appId: 'local-service',
      messagingSenderId: '0',
      projectId: 'velmora-local',
      storageBucket: 'velmora-local',
    },
    AF_DEV_KEY: 'local',
    AF_APP_ID: 'local',
    AMPLITUDE_API_KEY: 'local',
  }));
}
