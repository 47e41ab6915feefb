import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { memoryPreferences } from '@/platform/preferences';
import type { AppRoute, BuildContext } from '@/router';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { AppException, type AppExceptionCode } from '@/shared/domain/app_exception';
import { failure, success } from '@/shared/domain/result';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { AsyncValue, Container, override } from '@/state';
import { testContext } from '@/testing/test_context';
import { type GenerateOptions, onGenerateButtonPressed } from './on_generate_button_pressed';

const balance = { expDiamondCount: 0, superDiamondCount: 0, hasTicketCount: 0, maxTicketCount: 3 };
const accepted = success({ reservation: { pictureId: '7' } });
const request = vi.fn<GenerateOptions['request']>();
const onStart = vi.fn();
const insert = vi.fn(() => ({ close() {} }));
const showModal = vi.fn(() => ({ closed: new Promise(() => {}), close() {} }));
let opened: AppRoute[];
let context: BuildContext;
let ref: Container;

const press = (options: Partial<GenerateOptions> = {}) =>
  onGenerateButtonPressed(context, ref, {
    place: 't2i',
    hasTicket: true,
    aiModelId: 3,
    lastStart: undefined,
    request,
    onStart,
    ...options,
  });

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', {});
  vi.clearAllMocks();
  request.mockResolvedValue(accepted);
  opened = [];
  context = testContext({
    overlay: { insert, showModal },
    router: { push: async (route: AppRoute) => void opened.push(route) },
  });
  ref = new Container([
    override(preferenceProvider, memoryPreferences()),
    override(remoteConfigProvider, fixedRemoteConfig()),
    override(amplitudeServiceProvider, { logEvent() {} } as never),
    override(asyncDiamondProvider, AsyncValue.data(balance)),
  ]);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a press within seven seconds of the last start is delayed, never refused', async () => {
  const answer = press({ lastStart: new Date(Date.now() - 6900) });
  await vi.advanceTimersByTimeAsync(999);
  expect(request).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(await answer).toBe(true);
  expect(opened).toMatchObject([
    {
      name: 'PreviewPictureRoute',
      args: { initialState: { kind: 'generating', pictureId: '7' }, dto: { aiModelId: 3 } },
    },
  ]);
});

test('nothing is sent without a model, during a prompt alert, or after the screen was closed', async () => {
  expect(await press({ aiModelId: 0 })).toBe(false);
  expect(await press({ rawPrompt: '(cat:1.6)' })).toBe(false);
  expect(showModal).toHaveBeenCalledOnce();
  expect(onStart).not.toHaveBeenCalled();
  context = { ...context, mounted: false } as BuildContext;
  await press();
  expect(request).not.toHaveBeenCalled();
});

test.each<[AppExceptionCode, { dialogs?: number; toasts?: number; pages?: string[] }]>([
  ['nsfwText', {}],
  ['nsfwImage', { dialogs: 1 }],
  ['queueOver', { toasts: 1 }],
  ['ticketOver', { dialogs: 1 }],
  ['invalidSize', { toasts: 1 }],
  ['unknown', { pages: ['ErrorRoute'] }],
])('a refusal for %s is explained', async (code, expected) => {
  request.mockResolvedValue(failure(new AppException({ message: 'systemError', code })));
  await press();
  const { dialogs = 0, toasts = 0, pages = [] } = expected;
  expect(showModal).toHaveBeenCalledTimes(dialogs);
  expect(insert).toHaveBeenCalledTimes(toasts);
  expect(opened.map(({ name }) => name)).toEqual(pages);
});

test('the button reports a request that throws', async () => {
  request.mockRejectedValue(new Error('broken'));
  await expect(press()).rejects.toThrow('broken');
});
