/*
 * Opens the generate page of a theme, either from a heading that is already at hand or from an id,
 * for which the theme is requested first. Answers passed along travel with the route and prefill
 * the questions.
 */
import type { ThemeInputData } from '@/features/gen_common/domain/theme_input_data';
import type { BuildContext } from '@/router';
import { ThemeGenerateRoute } from '@/router/routes';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import type { Ref } from '@/state';
import { requestThemeForm } from '../data/theme_requests';
import type { ThemeHeading } from '../domain/gen_theme';
import type { ThemeForm } from '../domain/theme_form';

export function toThemeGeneratePage(
  context: BuildContext,
  { themeId, themeName, category }: ThemeHeading,
  initialAnswer?: readonly ThemeInputData[],
): void {
  void context.push(ThemeGenerateRoute({ themeId, themeName, category, initialAnswer }));
}

/** For pictures and posts, which only know the id of their theme. */
export async function loadThemeGeneratePage(
  context: BuildContext,
  ref: Ref,
  themeId: string,
  initialAnswer?: readonly ThemeInputData[],
): Promise<void> {
  // Only the heading is used from what is loaded, since the generate screen requests the form
  // itself. If the request fails, the throw prevents the navigation.
  const theme = await getTheme(context, ref, themeId);
  toThemeGeneratePage(context, theme, initialAnswer);
}

/** A refusal opens the error screen and throws. */
export function getTheme(context: BuildContext, ref: Ref, themeId: string): Promise<ThemeForm> {
  return orErrorScreen(context, requestThemeForm(ref, themeId));
}
