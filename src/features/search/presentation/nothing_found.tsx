/*
 * Tells that a search had no results, with a magnifying glass above the shared notice's text.
 */
import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass';
import { useL10n } from '@/shared/l10n/use_l10n';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';

export function NothingFound() {
  return <EmptyNotice icon={<MagnifyingGlassIcon />} text={useL10n().noSearchResult} />;
}
