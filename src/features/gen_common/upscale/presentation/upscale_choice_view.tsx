import { useBuildContext } from '@/router';
import { valueOrThrow } from '@/shared/domain/result';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { whenMade } from '@/shared/network/make_once';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { mayLeaveEdits } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppPageView, usePageController } from '@/shared/presentation/layout/app_page_view';
import { CustomPageIndicator } from '@/shared/presentation/layout/custom_page_indicator';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import { s } from '@/shared/themes/scale';
import { themeChoiceProvider } from '@/shared/themes/theme_choice';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import type { SelectUpScaleResult } from '../../domain/generate_picture_state';
import { generatedPictureProvider } from '../../state/generated_picture';
import { upscaleChange } from '../data/upscale_requests';
import styles from './upscale_choice_view.module.css';

/** Lets the user keep either the upscale or the original. */
export function UpscaleChoiceView({ choice }: { readonly choice: SelectUpScaleResult }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const theme = useWatch(themeChoiceProvider);
  const pages = usePageController();
  const leave = async () => {
    if (await mayLeaveEdits(context)) context.close();
  };
  const choose = (isChange: boolean) => sendChoice(ref, choice, isChange);
  return (
    <AppPage
      className={styles.page}
      // The user can leave and choose later, e.g. while the service can't be reached.
      head={<AppBar title={l10n.upscale} leading={<AppPopButton onPressed={leave} />} />}
    >
      <div className={styles.pages}>
        <AppPageView controller={pages}>
          <Candidate
            title={l10n.upscaleDone}
            compressed={choice.upscaledCompressedImageUrl}
            fullSize={choice.upscaledFullSizeImageUrl}
          />
          <Candidate
            title={l10n.rawImage}
            compressed={choice.baseCompressedImageUrl}
            fullSize={choice.baseFullSizeImageUrl}
          />
        </AppPageView>
      </div>
      <CustomPageIndicator
        controller={pages}
        count={2}
        dotSize={8}
        spacing={8}
        isDarkStyle={theme === 'dark'}
      />
      <div className={styles.buttons}>
        <AppElevatedButton
          width="100%"
          height={s(48)}
          text={l10n.replaceUpscale}
          onPressed={() => choose(true)}
        />
        <AsyncTextButton holds child={l10n.notReplaceUpscale} onPressed={() => choose(false)} />
      </div>
    </AppPage>
  );
}

async function sendChoice(ref: Ref, choice: SelectUpScaleResult, isChange: boolean): Promise<void> {
  const { pictureId } = choice.picture;
  const kept = await upscaleChange(ref, pictureId, isChange);
  whenMade(kept, ({ isReplaced, compressed, fullSize }) => {
    const notifier = ref.notifier(generatedPictureProvider(pictureId));
    if (isReplaced) notifier.updateToUpScaledPicture(compressed, fullSize);
    else notifier.cancelUpScaling();
  });
  if (valueOrThrow(kept).isReplaced !== isChange) {
    throw new Error('The opposite had been chosen before');
  }
}

interface CandidateProps {
  readonly title: string;
  readonly compressed: string;
  readonly fullSize: string;
}

function Candidate({ title, compressed, fullSize }: CandidateProps) {
  const names = useControlNames();
  const context = useBuildContext();
  return (
    <section className={styles.candidate}>
      <h2 className={styles.title}>{title}</h2>
      <button
        type="button"
        className={styles.picture}
        aria-label={names.enlarge}
        onClick={() => void showImageDialog(context, fullSize)}
      >
        {compressed !== '' && <ContainNetworkImage url={compressed} size={s(358)} />}
      </button>
    </section>
  );
}
