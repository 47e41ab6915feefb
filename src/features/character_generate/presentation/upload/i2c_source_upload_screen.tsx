/*
 * Leads from the choice of a picture to the request for a character. The large button opens a
 * sheet, its album entry starts the upload, and the resized picture's address goes to
 * characterFromPicture together with the route's arguments, which decide what happens next. The
 * rest of the page is advice: notes from the configuration, and example pictures marked as good or
 * bad.
 */
import { CameraPlusIcon } from '@phosphor-icons/react/dist/csr/CameraPlus';
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { XCircleIcon } from '@phosphor-icons/react/dist/csr/XCircle';
import { uploadAndResizeImage } from '@/features/gen_common/upload/presentation/upload_and_resize_image';
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import type { I2cSourceUploadRouteArgs } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { useProviderRef, useWatch } from '@/state/react';
import { characterFromPicture } from './character_from_picture';
import styles from './i2c_source_upload_screen.module.css';

/**
 * The order matters below: the first is shown as a good example, the other two as bad ones.
 */
const { i2cExample1, i2cExample2, i2cExample3 } = assets.avatar.i2cExample;

/** Lets the user upload a picture to make a character from, and explains which pictures work. */
export function I2cSourceUploadScreen(args: I2cSourceUploadRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // Watched, so the list follows a change of the configuration. Each note is also its own key, so
  // the texts have to differ from each other.
  const { imageToCharacterNotes } = useWatch(abTestConfigProvider);
  const upload = () =>
    void uploadAndResizeImage(context, ref, {
      isBeforeSignup: args.isBeforeSignup,
      // The picked file goes along with the address because characterFromPicture needs its name
      // and size, which the address alone doesn't give.
      onResized: ({ url }, picked) => void characterFromPicture(context, ref, url, picked, args),
    });
  // Nothing is uploaded until the entry in the sheet is tapped.
  const pick = () =>
    showAppListBottomSheet(context, [
      { icon: <ImageIcon weight="bold" />, label: l10n.buttonAlbum, onTap: upload },
    ]);
  return (
    <AppPage head={<AppBar title={l10n.i2CUploadScreenTitle} />} className={styles.body} hasCards>
      <h2 className={styles.request}>{l10n.uploadCharacterImage}</h2>
      <button
        type="button"
        className={styles.box}
        aria-label={l10n.uploadCharacterImage}
        onClick={pick}
      >
        <CameraPlusIcon />
      </button>
      <h2 className={styles.heading}>{l10n.notes}</h2>
      <ul className={styles.notes}>
        {imageToCharacterNotes.map((note) => (
          <li key={note} className={styles.note}>
            {note}
          </li>
        ))}
      </ul>
      <h2 className={styles.heading}>{l10n.imageGoodBadExample}</h2>
      <div className={styles.examples}>
        <I2cExampleImage picture={i2cExample1} isGood />
        <I2cExampleImage picture={i2cExample2} isGood={false} />
        <I2cExampleImage picture={i2cExample3} isGood={false} />
      </div>
    </AppPage>
  );
}

function I2cExampleImage(props: { readonly picture: string; readonly isGood: boolean }) {
  // The capital letter is needed: JSX would take a lowercase name for an HTML element and not for
  // this variable.
  const Icon = props.isGood ? CheckCircleIcon : XCircleIcon;
  return (
    <div className={styles.example}>
      <Icon weight="fill" color={props.isGood ? '#1deb7d' : 'var(--red)'} />
      <img src={props.picture} alt="" />
    </div>
  );
}
