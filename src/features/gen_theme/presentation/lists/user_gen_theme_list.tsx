import { PaletteIcon } from '@phosphor-icons/react/dist/csr/Palette';
import { useL10n } from '@/shared/l10n/use_l10n';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { userGenThemesProvider } from '../../state/theme_lists';
import { ThemeList } from './theme_list';

/** The themes that somebody has made. */
export function UserGenThemeList({ username }: { readonly username: string }) {
  const empty = <EmptyNotice icon={<PaletteIcon />} text={useL10n().noThemeFound} />;
  return <ThemeList list={userGenThemesProvider(username)} empty={empty} />;
}
