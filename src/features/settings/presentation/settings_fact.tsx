import styles from '@/shared/presentation/settings_list.module.css';

/** A row of a settings screen that only shows a value. */
export function SettingsFact({ title, value }: { readonly title: string; readonly value: string }) {
  return (
    <p className={styles.fact}>
      <span>{title}</span>
      <span className={styles.value}>{value}</span>
    </p>
  );
}
