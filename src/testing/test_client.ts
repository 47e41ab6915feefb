import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { memoryPreferences } from '@/platform/preferences';
import { memorySecureStore } from '@/platform/secure_store';
import type { AppRoute, BuildContext } from '@/router';
import { type AppSettings, appSettingsProvider, readSettings } from '@/shared/config/app_settings';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { jsonMap } from '@/shared/model/json';
import { saveToken } from '@/shared/network/session';
import { remoteConfigProvider, secureStoreProvider } from '@/shared/services/device_providers';
import { Container, type Override, override } from '@/state';
import { type RunningService, startService } from '../../service/app';
import { testContext } from './test_context';

/** The client without its screens, with a local service of its own. */
export interface TestClient extends RunningService {
  readonly ref: Container;
  readonly settings: AppSettings;
  /** The context of a screen, for functions that act for one. */
  readonly context: BuildContext;
  /** The routes that were opened from this screen. */
  readonly opened: AppRoute[];
  signIn(email: string): Promise<void>;
  /** The requests that the service has received for a path. */
  requests(path: string): readonly { readonly authorization?: string; readonly body: unknown }[];
  /** Overrides the answer to the next requests for a path. */
  answer(path: string, status: number, body?: unknown, times?: number): void;
  /** Lets the service carry out the next request for a path, but loses its answer. */
  loseAnswer(path: string): void;
}

export async function startTestClient(overrides: readonly Override[] = []): Promise<TestClient> {
  const running = await startService({ port: 0 });
  const { service, url } = running;
  const settings = readSettings(jsonMap(await (await fetch(`${url}/settings.json`)).json()));
  const ref = new Container([
    override(appSettingsProvider, settings),
    override(preferenceProvider, memoryPreferences()),
    override(secureStoreProvider, memorySecureStore()),
    override(remoteConfigProvider, fixedRemoteConfig()),
    ...overrides,
  ]);
  const opened: AppRoute[] = [];
  const router = {
    top: { route: { name: 'TestRoute' } },
    push: async (route: AppRoute) => void opened.push(route),
    replaceAll: async (routes: readonly AppRoute[]) => void opened.push(...routes),
  };
  return {
    ...running,
    ref,
    settings,
    context: testContext({ router }),
    opened,
    async signIn(email) {
      const body = new URLSearchParams({ email, password: 'velmora-demo' });
      const answer = await fetch(`${url}/api/token/`, { method: 'POST', body });
      const { refresh, access } = (await answer.json()) as { refresh: string; access: string };
      await saveToken(ref, refresh, access);
    },
    requests: (path) => service.requests.received.filter((request) => request.path === path),
    answer: (path, status, body = '', times = 1) =>
      service.interventions.fail({ path, status, body, times }),
    loseAnswer: (path) =>
      service.interventions.fail({ path, status: 0, body: '', acts: true, times: 1 }),
  };
}
