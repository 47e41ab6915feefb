// @vitest-environment happy-dom
import { cleanup, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { renderPage } from '@/testing/render_page';
import { RestrictNotificationScreen } from './restrict_notification_screen';

afterEach(cleanup);

const reasons = '{"2": "Posts that hurt others."}';

test.each([
  [reasons, 2, 'Violation details: Posts that hurt others.'],
  [reasons, 3, /^Violation details:$/],
  [reasons, undefined, /^Violation details:$/],
  ['', 2, /network error/],
])('with the reasons %j the cause %j reads %s', async (restrict_reason, cause, text) => {
  const notification = { time: new Date().toISOString(), banFreezeCause: cause };
  await renderPage(<RestrictNotificationScreen normalNotification={notification} />, [
    override(remoteConfigProvider, fixedRemoteConfig({ restrict_reason })),
  ]);
  expect(await screen.findByText(text)).toBeDefined();
});
