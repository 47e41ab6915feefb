/*
 * Maps a picture back to the start values of the generation screen for its type. For `t2i` and
 * `i2i` it pushes a route and resolves without waiting for the new screen to close. For `theme` it
 * hands on the promise of the loader, so a caller that shows a busy state stays busy until that
 * settles.
 */
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { loadThemeGeneratePage } from '@/features/gen_theme/presentation/open_theme';
import type { BuildContext } from '@/router';
import { I2iGenerateRoute, T2iGenerateRoute } from '@/router/routes';
import type { Ref } from '@/state';

/** The size of older pictures, which was not stored. */
const defaultSize = { width: 512, height: 768 };

/** Opens the generation screen with the settings of a picture. */
export async function navigateToGenPageWithSameSetting(
  context: BuildContext,
  ref: Ref,
  picture: GeneratedImage,
): Promise<void> {
  const { rawPrompt, rawNegativePrompt, strength } = picture;
  switch (picture.type) {
    case 't2i': {
      // The defaults apply separately: a picture with width 640 and no height opens as 640 by 768.
      const { width = defaultSize.width, height = defaultSize.height } = picture;
      const route = T2iGenerateRoute({
        initialSize: { width, height },
        initialText: rawPrompt,
        initialScale: picture.scales,
        initialSteps: picture.steps,
        initialBeautyScope: picture.beautyScope,
        initialNegativePrompt: rawNegativePrompt,
      });
      return void context.push(route);
    }
    case 'i2i': {
      // The one stored strength fills both `initialStrength` and `initialConditioningScale`.
      const route = I2iGenerateRoute({
        initialI2iType: picture.i2iType,
        initialStrength: strength,
        initialConditioningScale: strength,
        initialPrompt: rawPrompt,
        initialNegativePrompt: rawNegativePrompt,
      });
      return void context.push(route);
    }
    case 'theme':
      return loadThemeGeneratePage(context, ref, picture.themeId ?? '', picture.themeInputDataList);
  }
}
