/*
 * Loads the form of one theme when the screen mounts and keeps it as loading, data or error in
 * local state. The returned load function runs the same request again, for a retry after a
 * failure.
 */
import { useState } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { AsyncValue, type Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { shownCards } from '../../domain/theme_cards';
import type { ThemeForm } from '../../domain/theme_form';
import { getTheme } from '../open_theme';

/** The theme of one screen, independent of what other screens load. */
export function useThemeForm(themeId: string) {
  const context = useBuildContext();
  const ref = useProviderRef();
  // The function itself is passed, so React calls it once to make the first state.
  const [form, setForm] = useState(AsyncValue.loading<ThemeForm>);
  const load = () => {
    setForm(AsyncValue.loading());
    loadForm(context, ref, themeId).then(
      (loaded) => setForm(AsyncValue.data(loaded)),
      (error) => setForm(AsyncValue.error(error)),
    );
  };
  useOnMount(load);
  return { form, load };
}

/**
 * A form without a card to show is rejected here and so ends as an error, which spares the screen
 * from having to handle an empty theme.
 */
async function loadForm(context: BuildContext, ref: Ref, themeId: string): Promise<ThemeForm> {
  const form = await getTheme(context, ref, themeId);
  if (shownCards(form.cards).length === 0) throw new Error('The theme has no card to show');
  return form;
}
