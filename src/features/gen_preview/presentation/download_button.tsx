/*
 * Puts a download button on a result picture and saves the picture at the given URL when it is
 * pressed. The wrapper and its style come from the stylesheet of the result picture.
 */
import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { saveImage } from '@/shared/presentation/pictures/save_image';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import styles from './result_picture.module.css';

export function DownloadButton({ url }: { readonly url: string }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // The event is logged before saving starts, so it counts presses and not finished downloads. The
  // result of `saveImage` is returned, which hands it on to the button's `onPressed`.
  const download = () => {
    ref.read(amplitudeServiceProvider).logEvent('download');
    return saveImage(context, ref, url);
  };
  return (
    <div className={styles.download}>
      <AppOutlinedButton
        text={l10n.download}
        icon={<DownloadSimpleIcon size={16} weight="bold" />}
        isIconLeading={true}
        height={s(34)}
        fontSize={s(12)}
        foregroundColor="var(--on-accent)"
        backgroundColor="var(--gray-alpha-70)"
        borderColor="transparent"
        onPressed={download}
      />
    </div>
  );
}
