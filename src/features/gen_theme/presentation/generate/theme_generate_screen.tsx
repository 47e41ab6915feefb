/*
 * Gathers what a theme needs before its questions can be shown: the form, the catalogue of models
 * and the user's characters. ThemeSettings is mounted only once all three are there, because it
 * fills in its answers on its first render. Until then a waiting view is shown, which offers a
 * reload if one of the three has failed.
 */
import { charactersProvider } from '@/features/character/state/characters';
import { aiModelsProvider } from '@/features/gen_common/ai_model/state/ai_models';
import {
  GenerationShell,
  GenerationWait,
} from '@/features/gen_common/presentation/generation_screen/generation_shell';
import type { ThemeGenerateRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { l10nText } from '@/shared/utils/bilingual_text';
import { useProviderRef, useWatch } from '@/state/react';
import { useTutorialSchedule } from '../tutorial/use_tutorial_schedule';
import { ThemeSettings } from './theme_settings';
import { useThemeForm } from './use_theme_form';

/**
 * Created once for the module, so that watching and invalidating concern the same provider.
 */
const catalogueProvider = aiModelsProvider('theme');

/** Makes a picture from the answers to a theme's questions. */
export function ThemeGenerateScreen(props: ThemeGenerateRouteArgs) {
  const { themeId, themeName, category, initialAnswer = [] } = props;
  const l10n = useL10n();
  const ref = useProviderRef();
  const catalogue = useWatch(catalogueProvider);
  const characters = useWatch(charactersProvider, ({ phase }) => phase);
  const { form, load } = useThemeForm(themeId);
  const schedule = useTutorialSchedule(themeId);

  // Until the user's characters are loaded, a random one would be selected.
  const isReady = form.kind === 'data' && catalogue.value !== undefined && characters === 'loaded';
  const hasFailed = form.kind === 'error' || catalogue.kind === 'error' || characters === 'failed';
  // Only the sources that failed are loaded again; what has already arrived stays.
  const reload = () => {
    if (catalogue.kind === 'error') ref.invalidate(catalogueProvider);
    if (characters === 'failed') ref.invalidate(charactersProvider);
    if (form.kind === 'error') load();
  };
  return (
    <GenerationShell
      title={l10nText({ l10n }, themeName)}
      eventType="Theme"
      keepsBack={isReady && schedule.sessions.length > 0}
    >
      {isReady ? (
        <ThemeSettings form={form.value} {...{ category, initialAnswer, schedule }} />
      ) : (
        <GenerationWait hasFailed={hasFailed} onReload={reload} />
      )}
    </GenerationShell>
  );
}
