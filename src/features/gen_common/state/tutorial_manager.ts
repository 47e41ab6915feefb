import { trackEvent } from '@/shared/services/analytics/track';
import { Notifier, notifierProvider } from '@/state';

/** The progress of the tutorial about the first theme. The screen itself has the steps on cards. */
interface TutorialManager {
  /** The tutorial's card was tapped, but its questions are not open yet. */
  readonly isStandBy: boolean;
  /** Whether it has ended since the client was started. */
  readonly isFinished: boolean;
}

class TutorialManagerNotifier extends Notifier<TutorialManager> {
  override build(): TutorialManager {
    return { isStandBy: false, isFinished: false };
  }

  standBy(themeId: string, showDetailPage: boolean): void {
    this.state = { ...this.state, isStandBy: true };
    trackEvent(this.ref, 'startThemeTutorial', { themeId, show_detail_page: showDetailPage });
  }

  startTutorial(): void {
    this.state = { isStandBy: false, isFinished: false };
  }

  /** Ends it without an analytics event, which counts those who skip it. */
  finish(): void {
    this.state = { isStandBy: false, isFinished: true };
  }

  endTutorial(themeId: string): void {
    this.finish();
    trackEvent(this.ref, 'endThemeTutorial', { themeId, progress: '' });
  }
}

export const tutorialManagerProvider = notifierProvider(() => new TutorialManagerNotifier(), {
  name: 'tutorialManagerProvider',
  keepAlive: true,
});
