import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { Notifier, notifierProvider } from '@/state';

/** Set at sign-up: the first picture starts a tutorial about the history. */
export const shouldShowHistoryTutorialProvider = appBoolPreferenceProvider(
  'shouldShowHistoryTutorial',
);

const steps = [
  'describeWaitForGenerate',
  'pointViewLaterButton',
  'pointHistoryTab',
  'end',
] as const;

type HistoryTutorialProgress = (typeof steps)[number];

/** The tutorial from the first wait to the history. It isn't resumed after an interruption. */
class HistoryTutorialManagerNotifier extends Notifier<HistoryTutorialProgress> {
  override build(): HistoryTutorialProgress {
    return 'end';
  }
  standBy(): void {
    this.state = 'describeWaitForGenerate';
  }
  incrementTutorialProgress(): void {
    this.state = steps[steps.indexOf(this.state) + 1] ?? 'end';
  }
  endTutorial(): void {
    this.state = 'end';
  }
}

export const historyTutorialManagerProvider = notifierProvider(
  () => new HistoryTutorialManagerNotifier(),
  { name: 'historyTutorialManagerProvider', keepAlive: true },
);
