import { userGenThemesProvider } from '../../state/theme_lists';
import { ThemeList } from './theme_list';

/** The themes that somebody has created. */
export function UserGenThemeList({ username }: { readonly username: string }) {
  return <ThemeList list={userGenThemesProvider(username)} />;
}
