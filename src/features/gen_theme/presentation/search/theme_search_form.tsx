/*
 * Keeps the text of the field in themeQueryProvider, so each change updates that shared state,
 * while a search starts only at a submit. The submit pushes the search route with the submitted
 * query as its argument, and the screen behind that route then edits its own copy of the text.
 */
import { useBuildContext } from '@/router';
import { ThemeSearchRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';
import { SearchField } from '@/shared/presentation/fields/search_field';
import { useProviderRef, useWatch } from '@/state/react';
import { themeQueryProvider } from '../../state/theme_query';
import styles from './field_buttons.module.css';

/** A search field that opens the search screen. */
export function ThemeSearchForm({ canCancel }: { readonly canCancel: boolean }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <SearchField
      hint={l10n.themeSearch}
      text={useWatch(themeQueryProvider)}
      onChanged={(text) => ref.notifier(themeQueryProvider).set(text)}
      onSubmitted={(query) => void context.push(ThemeSearchRoute({ query }))}
    >
      {canCancel && (
        <button
          type="button"
          className={styles.cancel}
          // Keeps the focus in the field: without it, this button disappears before its click.
          onMouseDown={(event) => event.preventDefault()}
          onClick={({ currentTarget }) => {
            // Two kinds of focus can be left here: that of the text field, and that of this button
            // itself if it was reached by keyboard, where the mouse-down handler plays no part.
            leaveTextField();
            currentTarget.blur();
          }}
        >
          {l10n.cancel}
        </button>
      )}
    </SearchField>
  );
}
