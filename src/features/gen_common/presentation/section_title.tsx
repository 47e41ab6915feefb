import { FeatureGuideButton } from '@/shared/presentation/buttons/feature_guide_button';
import { s } from '@/shared/themes/scale';
import styles from './section_title.module.css';

interface Props {
  readonly title: string;
  /** Adds a help button beside the title. */
  readonly onHelp?: () => void;
}

/** The title of a settings card. */
export function SectionTitle({ title, onHelp }: Props) {
  return (
    <div className={styles.row}>
      <h2 className={styles.title}>{title}</h2>
      {onHelp && <FeatureGuideButton size={s(18)} onTap={onHelp} />}
    </div>
  );
}
