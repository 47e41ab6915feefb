/*
 * Builds the help for the beauty scope and opens it as a guide. Title, text and both example
 * pictures come from the config.
 */
import type { BuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showGuide } from '@/shared/presentation/layout/app_headline';
import type { Ref } from '@/state';
import { ExamplePictures } from '../../presentation/example_pictures';

/** Explains the beauty scope with two pictures. */
export function showScopeInformationDialog(context: BuildContext, ref: Ref): void {
  // Read once, as this runs on a tap and not during a render; an open dialog keeps these texts.
  const config = ref.read(abTestConfigProvider);
  const guide = (
    <>
      {config.scopeHelpContent}
      <ExamplePictures
        left={{ title: config.scopeHelpLeftExampleTitle, image: config.scopeHelpLeftExampleImage }}
        right={{
          title: config.scopeHelpRightExampleTitle,
          image: config.scopeHelpRightExampleImage,
        }}
      />
    </>
  );
  showGuide(context, config.scopeHelpTitle, guide);
}
