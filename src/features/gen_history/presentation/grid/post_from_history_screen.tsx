import { TrendGenThemeWidget } from '@/features/gen_theme/presentation/lists/trend_gen_theme_widget';
import { useL10n } from '@/shared/l10n/use_l10n';
import { GroupedHistory } from './grouped_history';

/** Lets the user choose a picture to post. Without any, suggests a theme to make one. */
export function PostFromHistoryScreen() {
  return <GroupedHistory title={useL10n().postFromHistory} suggestion={<TrendGenThemeWidget />} />;
}
