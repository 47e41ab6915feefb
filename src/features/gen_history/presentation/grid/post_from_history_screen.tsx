import { TrendGenThemeWidget } from '@/features/gen_theme/presentation/lists/trend_gen_theme_widget';
import { useL10n } from '@/shared/l10n/use_l10n';
import { GroupedHistory } from './grouped_history';

/** For choosing a picture to post. Who has none is shown a theme to make one from. */
export function PostFromHistoryScreen() {
  return <GroupedHistory title={useL10n().postFromHistory} suggestion={<TrendGenThemeWidget />} />;
}
