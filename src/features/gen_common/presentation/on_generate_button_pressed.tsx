import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { maintenanceCheck } from '@/features/out_of_service/presentation/maintenance_check';
import type { EventProperties } from '@/platform/cloud/analytics';
import { hapticImpact } from '@/platform/haptics';
import type { BuildContext, RouteName } from '@/router';
import { ErrorRoute, PreviewPictureRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import type { AppException } from '@/shared/domain/app_exception';
import type { Result } from '@/shared/domain/result';
import { whenMade } from '@/shared/network/make_once';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import type { GenerateType } from '../domain/generate_type';
import type { GenerateReservation, GenerationRequest } from '../domain/generation_request';
import type { PictureGenerationMethod } from '../domain/picture_generation_method';
import { type GenerationSettings, requestedPicture } from '../domain/requested_picture';
import { generateHistoriesProvider } from '../history/state/generate_histories';
import {
  historyTutorialManagerProvider,
  shouldShowHistoryTutorialProvider,
} from '../history/state/history_tutorial';
import { PromptQualityValidator } from '../prompt/domain/prompt_quality_validator';
import { NSFWDialog } from '../prompt/presentation/nsfw_dialog';
import { confirmPrompt } from '../prompt/presentation/prompt_alert_dialog';
import { beginOrder } from '../state/picture_order';
import { drawTips } from '../state/tips';
import { showResourceRecoveryDialog } from './resource_recovery/show_resource_recovery_dialog';

/** The minimum seconds between two starts from one button. An earlier press is delayed. */
const coolDown = 7;

export interface GenerateOptions extends GenerationSettings {
  readonly place: GenerateType;
  readonly hasTicket: boolean;
  readonly aiModelId: number;
  /** When this button last started a generation. Set once the checks of the next one begin. */
  readonly lastStart: { current: Date | undefined };
  readonly request: GenerationRequest;
  /** Settles once the button shows the press. */
  readonly isShown?: Promise<void>;
}

/** Captured at the press: changes made during the cool-down only affect the next picture. */
interface Press extends GenerateOptions {
  readonly order: ReturnType<typeof beginOrder>;
  /** Tells the form that what it had at the press was accepted. */
  readonly accept: () => void;
}

/** Starts a generation and opens its result, unless the prompt needs a correction first. */
export async function onGenerateButtonPressed(
  context: BuildContext,
  ref: Ref,
  options: GenerateOptions,
): Promise<void> {
  hapticImpact('heavy');
  if (options.aiModelId === 0) {
    showToast(context, ref, 'Please select AI style', { type: 'error', position: 'bottom' });
    return;
  }
  const picture = requestedPicture('', options.place, options);
  const order = beginOrder(ref, picture, context.form.content);
  const press = { ...options, order, accept: context.form.markSent() };
  await options.isShown;
  const answer = (await order.earlier) ?? (await checkAndSend(context, ref, press));
  const isInDoubt = answer?.ok === false && answer.error.code === 'inDoubt';
  if (!isInDoubt) order.end();
  if (answer === undefined) return;
  if (!answer.ok) void explainFailure(context, ref, answer.error);
  whenMade(answer, (accepted) => openResult(context, ref, press, accepted));
}

/** Returns undefined if a check has stopped the order, or its user has left before it was sent. */
async function checkAndSend(
  context: BuildContext,
  ref: Ref,
  press: Press,
): Promise<Result<GenerateReservation> | undefined> {
  await waitForCoolDown(context, ref, press.lastStart.current);
  const flagged = PromptQualityValidator.validate(press.rawPrompt ?? '');
  if (!context.mounted) return undefined;
  if (flagged.length > 0 && !(await confirmPrompt(context, flagged))) return undefined;
  press.lastStart.current = new Date();
  drawTips(ref);
  startHistoryTutorial(ref);
  const prepare = async () =>
    (await maintenanceCheck(context, ref)) ? press.request(press) : undefined;
  const send = (method?: PictureGenerationMethod) => method && press.order.send(method);
  return context.hold(context.check(prepare()).then(send));
}

async function waitForCoolDown(
  context: BuildContext,
  ref: Ref,
  lastStart: Date | undefined,
): Promise<void> {
  if (lastStart === undefined || !context.mounted) return;
  // If the clock was set back meanwhile, the user must not wait longer.
  const passed = Math.max(Math.trunc((Date.now() - lastStart.getTime()) / 1000), 0);
  if (passed >= coolDown) return;
  const { waitSerialGenerate } = context.l10n;
  showToast(context, ref, waitSerialGenerate, { type: 'loading', position: 'bottom' });
  await delay((coolDown - passed) * 1000);
}

/** An accepted picture is charged and in the history, even if the screen was closed. */
function refreshAccount(ref: Ref): void {
  ref.invalidate(asyncDiamondProvider);
  ref.invalidate(generateHistoriesProvider);
}

/** The first picture after the sign-up starts a tutorial about the history. */
function startHistoryTutorial(ref: Ref): void {
  if (!ref.read(shouldShowHistoryTutorialProvider)) return;
  const { showHistoryTutorial } = ref.read(abTestConfigProvider);
  const analytics = ref.read(amplitudeServiceProvider);
  analytics.logEvent('startInitialGenerate', { showHistoryTutorial });
  if (showHistoryTutorial) ref.notifier(historyTutorialManagerProvider).standBy();
  ref.notifier(shouldShowHistoryTutorialProvider).update(false);
}

const sourceRouteNames: Readonly<Record<GenerateType, RouteName>> = {
  t2i: 'T2iGenerateRoute',
  i2i: 'I2iGenerateRoute',
  theme: 'ThemeGenerateRoute',
};

function openResult(
  context: BuildContext,
  ref: Ref,
  press: Press,
  { pictureId }: GenerateReservation,
): void {
  const { place } = press;
  refreshAccount(ref);
  press.order.end();
  press.accept();
  if (context.isCurrent) {
    const route = PreviewPictureRoute({
      dto: requestedPicture(pictureId, place, press),
      initialState: { kind: 'generating', pictureId },
      isHistory: false,
      sourceRouteName: sourceRouteNames[place],
    });
    void context.push(route);
  } else showToast(context, ref, context.l10n.creating);
  ref.read(amplitudeServiceProvider).logEvent('startPictureCreate', eventProperties(press));
}

function eventProperties({ place, i2iType, themeId }: Press): EventProperties {
  switch (place) {
    case 't2i':
      return { Type: 'T2i' };
    case 'i2i':
      return { Type: 'I2i', 'I2i Type': i2iType ?? '' };
    case 'theme':
      return { Type: 'Theme', 'Theme ID': themeId ?? '' };
  }
}

async function explainFailure(
  context: BuildContext,
  ref: Ref,
  { code }: AppException,
): Promise<void> {
  const { l10n } = context;
  // After a doubt, the result may still open from here.
  if (code === 'inDoubt' || (!context.isCurrent && code !== 'queueOver')) {
    showToast(context, ref, l10n.errorOccurred, { type: 'error' });
    refreshAccount(ref);
    return;
  }
  switch (code) {
    case 'nsfwImage':
      showAppDialog(context, () => <NSFWDialog message={l10n.nsfwImage} />);
      return;
    case 'queueOver':
      showToast(context, ref, l10n.queueOver, { type: 'warning' });
      return;
    case 'ticketOver': {
      const balance = knownBalance(ref.read(asyncDiamondProvider));
      if (balance) void showResourceRecoveryDialog(context, ref, balance, false);
      // The balance was outdated, and offered more than the user has.
      ref.invalidate(asyncDiamondProvider);
      return;
    }
    case 'invalidSize':
      showToast(context, ref, 'Invalid image size', { type: 'error' });
      return;
    default:
      await context.push(ErrorRoute({ statusCode: 500, errorType: 'generatePictureError' }));
      // The picture may have been accepted, and only the answer was lost.
      refreshAccount(ref);
  }
}
