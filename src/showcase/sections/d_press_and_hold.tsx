import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import { useBuildContext } from '@/router';
import { AppCupertinoContextMenu } from '@/shared/presentation/context_menu/app_cupertino_context_menu';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef } from '@/state/react';
import { drawnPicture } from '../drawn_pictures';
import styles from './d_press_and_hold.module.css';

export const title = 'Press and hold';

export function Section() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const tell = (message: string) => showToast(context, ref, message);
  return (
    <div className={styles.grid}>
      {Array.from({ length: 24 }, (_, index) => drawnPicture(index)).map((picture) => (
        <AppCupertinoContextMenu
          key={picture.contentId}
          label={picture.title}
          onTap={() => tell(picture.title)}
          actions={[
            { label: 'Like', icon: <HeartStraightIcon />, onPress: () => tell('Liked') },
            {
              label: 'Delete',
              icon: <TrashIcon />,
              isDestructive: true,
              onPress: () => tell('Deleted'),
            },
          ]}
        >
          {(isOpen) => (
            <div className={isOpen ? styles.preview : styles.tile}>
              <FitNetworkImage url={picture.address} size="100%" />
            </div>
          )}
        </AppCupertinoContextMenu>
      ))}
    </div>
  );
}
