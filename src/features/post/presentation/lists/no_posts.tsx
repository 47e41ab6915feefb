/*
 * Shows an icon with a short text in place of a feed's tiles.
 */
import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images';
import { useL10n } from '@/shared/l10n/use_l10n';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';

/** The text of an empty feed. */
export function NoPosts({ message }: { readonly message?: string }) {
  const l10n = useL10n();
  // Only a missing message gets the default; an empty one is passed on as it is.
  return <EmptyNotice icon={<ImagesIcon />} text={message ?? l10n.noPostsYet} />;
}
