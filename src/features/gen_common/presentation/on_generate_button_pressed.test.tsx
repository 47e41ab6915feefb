/*
 * Drives a press of the generate button from the checks before an order to the page, toast or
 * dialog that follows. The repositories, the router, the overlay and the dialogs are replaced by
 * mocks, so a test sets the service's answer, presses, and then looks at what was sent and opened.
 * Fake timers control the delay between two starts and the age of pictures in the history. The
 * setup before each test describes a press that succeeds, and a test changes only what it is
 * about.
 */
import type { ReactElement } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { en } from '@/gen_l10n/en';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { memoryPreferences } from '@/platform/preferences';
import type { AppRoute, BuildContext } from '@/router';
import { type AppSettings, appSettingsProvider } from '@/shared/config/app_settings';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { AppException, type AppExceptionCode } from '@/shared/domain/app_exception';
import { failure, type Result, success } from '@/shared/domain/result';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { AsyncValue, Container, override } from '@/state';
import { testContext } from '@/testing/test_context';
import { pictureGenerationRepositoryProvider } from '../data/picture_generation_repository';
import type { GenerateReservation } from '../domain/generation_request';
import type { PictureGenerationMethod } from '../domain/picture_generation_method';
import { generateHistoryRepositoryProvider } from '../history/data/generate_history_repository';
import { type GenerateOptions, onGenerateButtonPressed } from './on_generate_button_pressed';

const balance = { expDiamondCount: 0, superDiamondCount: 0, hasTicketCount: 0, maxTicketCount: 3 };
const accepted = success({ pictureId: '7' });
/**
 * What the request callback hands over once the checks have passed; undefined in its place means
 * that the user stopped.
 */
const order = { kind: 't2i', rawText: 'cat' } as PictureGenerationMethod;
const request = vi.fn<GenerateOptions['request']>();
const send = vi.fn<() => Promise<Result<GenerateReservation>>>();
const readHistory = vi.fn<() => Promise<Result<readonly object[]>>>();
const histories = { getGenerateHistories: readHistory, known: new Set() };
const insert = vi.fn((_: () => ReactElement<{ message: string }>) => ({ close() {} }));
/**
 * By default the dialog is never closed, so a press that waited for its answer would hang; tests
 * that need an answer replace this for one call.
 */
const showModal = vi.fn(() => ({ closed: new Promise<unknown>(() => {}), close() {} }));
let opened: AppRoute[];
let context: BuildContext;
let ref: Container;

/**
 * Each call gets a new lastStart, so presses in one test don't delay each other unless a test
 * passes a date.
 */
const press = (options: Partial<GenerateOptions> = {}) =>
  onGenerateButtonPressed(context, ref, {
    place: 't2i',
    hasTicket: true,
    aiModelId: 3,
    lastStart: { current: undefined },
    request,
    ...options,
  });

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', {});
  // Forgets the recorded calls but keeps the implementations of insert and showModal.
  vi.clearAllMocks();
  vi.stubGlobal('fetch', async () => Response.json({ status: true }));
  request.mockResolvedValue(order);
  send.mockResolvedValue(accepted);
  // The set is shared by all tests, so ids left from one would affect the next.
  histories.known.clear();
  readHistory.mockReset().mockResolvedValue(success([]));
  opened = [];
  context = testContext({
    overlay: { insert },
    showModal,
    router: { push: async (route: AppRoute) => void opened.push(route) },
  });
  ref = new Container([
    override(preferenceProvider, memoryPreferences()),
    override(remoteConfigProvider, fixedRemoteConfig()),
    override(amplitudeServiceProvider, { logEvent() {} } as never),
    override(asyncDiamondProvider, AsyncValue.data(balance)),
    override(appSettingsProvider, { statusHost: 'https://status.test' } as AppSettings),
    override(pictureGenerationRepositoryProvider, { generateImage: send } as never),
    override(generateHistoryRepositoryProvider, histories as never),
  ]);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a press within seven seconds of the last start is delayed, never refused', async () => {
  // Just 100 ms of the seven seconds are left, yet the press waits a full second: nothing is
  // requested at 999 ms, and the page is open after 1000.
  const answer = press({ lastStart: { current: new Date(Date.now() - 6900) } });
  await vi.advanceTimersByTimeAsync(999);
  expect(request).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  await answer;
  expect(opened).toMatchObject([
    {
      name: 'PreviewPictureRoute',
      args: { initialState: { kind: 'generating', pictureId: '7' }, dto: { aiModelId: 3 } },
    },
  ]);
});

test('nothing is prepared without a model, or if the prompt is to be corrected', async () => {
  // An id of 0 stands for no model, and the press ends without a dialog or a request.
  await press({ aiModelId: 0 });
  // Closing the dialog about the prompt without an answer means going back to correct it.
  showModal.mockReturnValueOnce({ closed: Promise.resolve(undefined), close() {} });
  await press({ rawPrompt: '(cat:1.6)' });
  expect(request).not.toHaveBeenCalled();
  // The answer true accepts the same prompt as it is, so this third press is the only one that
  // sends an order.
  showModal.mockReturnValueOnce({ closed: Promise.resolve(true), close() {} });
  await press({ rawPrompt: '(cat:1.6)' });
  expect(send).toHaveBeenCalledOnce();
});

test.each([
  ['whoever stops at a warning', async () => undefined],
  [
    'whoever leaves during the checks',
    async () => {
      // The screen disappears while the request is being prepared, so even a complete order must
      // be dropped afterwards.
      Object.assign(context, { mounted: false });
      return order;
    },
  ],
])('nothing is ordered for %s', async (_, prepare) => {
  await press({ request: prepare });
  expect(send).not.toHaveBeenCalled();
});

test('a press that repeats an order in doubt is answered by its picture', async () => {
  // Neither the order nor the history gets an answer, so it stays open whether the service has
  // accepted the order.
  const lost = failure(AppException.fromRawException('offline'));
  send.mockResolvedValue(lost);
  readHistory.mockResolvedValue(lost);
  await press();
  // A start just now delays this press, which leaves time to let the history answer before it is
  // read.
  const second = press({ lastStart: { current: new Date() } });
  const like = { type: 't2i', aiModelId: 3 };
  // Same type and model as the order but an hour old, so those two properties alone must not
  // decide the match.
  const ofThisMorning = { ...like, pictureId: '1', time: new Date(Date.now() - 3_600_000) };
  readHistory.mockResolvedValue(
    success([ofThisMorning, { ...like, pictureId: '7', time: new Date() }]),
  );
  await vi.advanceTimersByTimeAsync(10_000);
  await second;
  // The one call is that of the first press; the second finds picture 7 in the history and orders
  // nothing.
  expect(send).toHaveBeenCalledOnce();
  expect(opened).toMatchObject([{ args: { initialState: { pictureId: '7' } } }]);
});

test.each([
  [accepted, en.creating],
  [failure(new AppException({ message: 'systemError', code: 'unknown' })), en.errorOccurred],
])(
  'whoever has gone on during the order is told of it, and no page opens',
  async (answer, told) => {
    send.mockImplementation(async () => {
      // The user opens another page while the order is under way, so the result may no longer take
      // over the screen.
      Object.assign(context, { isCurrent: false });
      return answer;
    });
    await press();
    expect(opened).toEqual([]);
    // The toast is never mounted: calling its render function gives the element, whose message is
    // read from the props.
    expect(insert.mock.calls.map(([render]) => render().props.message)).toEqual([told]);
  },
);

// Counts left out mean zero, so each case also checks that no other kind of explanation appears.
test.each<[AppExceptionCode, { dialogs?: number; toasts?: number; pages?: string[] }]>([
  ['nsfwImage', { dialogs: 1 }],
  ['queueOver', { toasts: 1 }],
  ['ticketOver', { dialogs: 1 }],
  ['invalidSize', { toasts: 1 }],
  ['unknown', { pages: ['ErrorRoute'] }],
])('a refusal for %s is explained', async (code, expected) => {
  // The message is the same in each case, so the code alone decides how the refusal is shown.
  send.mockResolvedValue(failure(new AppException({ message: 'systemError', code })));
  // Returns although the dialog stays open, so the press doesn't wait for an explanation to be
  // closed.
  await press();
  const { dialogs = 0, toasts = 0, pages = [] } = expected;
  expect(showModal).toHaveBeenCalledTimes(dialogs);
  expect(insert).toHaveBeenCalledTimes(toasts);
  expect(opened.map(({ name }) => name)).toEqual(pages);
});

// Unlike a failure result, which is explained to the user, an exception from the callback passes
// through to the caller.
test('the button reports a request that throws', async () => {
  request.mockRejectedValue(new Error('broken'));
  await expect(press()).rejects.toThrow('broken');
});
