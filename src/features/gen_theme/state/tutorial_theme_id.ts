import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { Notifier, notifierProvider } from '@/state';
import { genThemeRepositoryProvider } from '../data/gen_theme_repository';

/** The theme for the tutorial, which comes with each page of the trending themes. */
class TutorialThemeIdNotifier extends Notifier<string | undefined> {
  override build(): string | undefined {
    return undefined;
  }

  set(themeId: string | undefined): void {
    this.state = themeId;
  }

  /** After a failure, the previous id stays. */
  async fetch(): Promise<void> {
    const index = this.ref.read(abTestConfigProvider).tutorialThemeIndex;
    const trend = await this.ref.read(genThemeRepositoryProvider).getTrendGenThemes(index, 1);
    if (trend.ok) this.state = trend.value.tutorialThemeId;
  }
}

export const tutorialThemeIdProvider = notifierProvider(() => new TutorialThemeIdNotifier(), {
  name: 'tutorialThemeIdProvider',
  keepAlive: true,
});
