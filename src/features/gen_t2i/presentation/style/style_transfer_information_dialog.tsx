import { ExamplePictures } from '@/features/gen_common/presentation/example_pictures';
import type { BuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showGuide } from '@/shared/presentation/layout/app_headline';
import type { Ref } from '@/state';

/** Explains style transfer with a style picture and a result. */
export function showStyleTransferInformationDialog(context: BuildContext, ref: Ref): void {
  const config = ref.read(abTestConfigProvider);
  const guide = (
    <>
      {config.transferHelpContent}
      <ExamplePictures
        left={{
          title: config.transferHelpLeftExampleTitle,
          image: config.transferHelpLeftExampleImage,
        }}
        right={{
          title: config.transferHelpRightExampleTitle,
          image: config.transferHelpRightExampleImage,
        }}
        hasArrow
      />
    </>
  );
  showGuide(context, config.transferHelpTitle, guide);
}
