/*
 * Renders one history entry as a button that opens the picture's preview. The address, the label
 * and the opened page all use the picture from `useHistoryPicture`, not the entry itself.
 */
import type { GenerateHistory } from '@/features/gen_common/history/domain/generate_history';
import { showsPrompt, typeText } from '@/features/gen_common/history/domain/history_card';
import { useHistoryPicture } from '@/features/gen_common/history/presentation/use_history_picture';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { useProviderRef } from '@/state/react';
import { openHistoryPicture } from '../open_history_picture';
import styles from './grouped_history.module.css';

/** A square picture of the history, empty while the picture is being made. */
export function HistoryItem({ entry }: { readonly entry: GenerateHistory }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const picture = useHistoryPicture(entry);
  // An empty address leaves out the image only; the button remains and can still be pressed.
  const url = picture.compressedImageUrl;
  // The prompt serves as the label only if `showsPrompt` allows it. A disallowed, missing or empty
  // prompt falls back to the text for the type.
  return (
    <button
      type="button"
      className={styles.item}
      aria-label={(showsPrompt(picture) && picture.rawPrompt) || typeText(l10n, picture)}
      onClick={() => openHistoryPicture(context, ref, picture)}
    >
      {url !== '' && <FitNetworkImage url={url} size="50%" />}
    </button>
  );
}
