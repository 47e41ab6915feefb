import { trackEvent } from '@/shared/services/analytics/track';
import { Notifier, notifierProvider } from '@/state';

/** How far the walk through the first theme is. The steps on the cards are their screen's own. */
interface TutorialManager {
  /** The tutorial's card was tapped, and its questions are not reached yet. */
  readonly isStandBy: boolean;
  /** Whether it has ended during this run. */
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

  /** Ends it without telling analytics, which counts those who skip it. */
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
