import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './theme_category_widget.module.css';

type ThemeCategory = 'all' | 'male' | 'female';

const categories = new Map<string, ThemeCategory>([
  ['All', 'all'],
  ['Male', 'male'],
  ['Female', 'female'],
]);

/** The target group of a theme, if the client knows the service's word for it. */
export function ThemeCategoryWidget({ category }: { readonly category: string }) {
  const l10n = useL10n();
  const known = categories.get(category);
  return known && <span className={styles[known]}>{l10n[known]}</span>;
}
