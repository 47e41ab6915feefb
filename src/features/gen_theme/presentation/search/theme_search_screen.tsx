/*
 * Lists the themes that match a query, below a field for changing it. The text being typed and the
 * query being shown are separate states: typing changes only the first, and a submit copies it to
 * the second, which selects another provider from the family. The list, the pull to refresh and a
 * repeated submit all work on the provider of the current query.
 */
import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass';
import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { useState } from 'react';
import { AppHeader } from '@/features/header/presentation/app_header';
import { useBuildContext } from '@/router';
import type { ThemeSearchRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { SearchField } from '@/shared/presentation/fields/search_field';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { useProviderRef } from '@/state/react';
import { searchGenThemesProvider } from '../../state/theme_lists';
import { themeQueryProvider } from '../../state/theme_query';
import { ThemeList } from '../lists/theme_list';
import list from '../lists/theme_list.module.css';
import field from './field_buttons.module.css';
import styles from './theme_search_screen.module.css';

export function ThemeSearchScreen({ query: firstQuery }: ThemeSearchRouteArgs) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const [text, setText] = useState(firstQuery);
  // Lags behind the text while the user types: opened with "cat" and edited to "cats", the screen
  // still lists the results for "cat" until the submit.
  const [query, setQuery] = useState(firstQuery);
  const results = searchGenThemesProvider(query);

  const searchAgain = () => ref.notifier(results).refresh();
  const search = (submitted: string) => {
    // Setting the same query again would change no state and so load nothing, which is why a
    // repeated submit refetches explicitly.
    if (submitted === query) void searchAgain();
    else setQuery(submitted);
  };
  const leave = () => {
    // ThemeSearchForm shows this provider's text, and the provider is kept alive, so without the
    // reset the old text would still be in that field after this screen closes.
    ref.notifier(themeQueryProvider).set('');
    context.close();
  };
  const head = (
    <div>
      <AppHeader title={l10n.theme} />
      <search className={styles.row}>
        <AppPopButton onPressed={leave} />
        <SearchField hint={l10n.themeSearch} text={text} onChanged={setText} onSubmitted={search}>
          <button
            type="button"
            className={field.clear}
            aria-label={l10n.reset}
            // Keeps the focus in the field, and the phone's keyboard open.
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => setText('')}
          >
            <XIcon weight="bold" />
          </button>
        </SearchField>
      </search>
    </div>
  );
  const empty = <EmptyNotice icon={<MagnifyingGlassIcon />} text={l10n.noThemeFound} />;
  return (
    <AppPage head={head} className={list.page} onRefresh={searchAgain}>
      <ThemeList list={results} empty={empty} hasPlaceholders={false} />
    </AppPage>
  );
}
