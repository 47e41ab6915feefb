import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { Notifier, notifierProvider } from '@/state';
import { genThemeRepositoryProvider } from '../data/gen_theme_repository';

/** The theme that the tutorial leads through, which the service names with each page of the trend. */
class TutorialThemeIdNotifier extends Notifier<string | undefined> {
  override build(): string | undefined {
    return undefined;
  }

  set(themeId: string | undefined): void {
    this.state = themeId;
  }

  /** Without an answer, the one before goes on counting. */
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
