/*
 * Shows the grouped history under its own title, without a suggestion.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { GroupedHistory } from './grouped_history';

export function HistoryScreen() {
  return <GroupedHistory title={useL10n().history} />;
}
