import type { ReactNode } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import { s } from '@/shared/themes/scale';
import { CloseButton } from '../buttons/close_button';
import { FeatureGuideButton } from '../buttons/feature_guide_button';
import { AppDialog } from '../dialogs/app_dialog';
import { showAppDialog } from '../dialogs/show_app_dialog';
import styles from './app_headline.module.css';

interface Props {
  readonly title: string;
  /** The title of the explanation; the headline itself by default. */
  readonly guideTitle?: string;
  /** Adds a help button that opens this explanation. */
  readonly guideText?: ReactNode;
}

/** The headline of a section of a form. */
export function AppHeadline({ title, guideTitle = title, guideText }: Props) {
  const context = useBuildContext();
  return (
    <div className={styles.row}>
      <h2 className={styles.title}>{title}</h2>
      {guideText !== undefined && (
        <FeatureGuideButton size={s(18)} onTap={() => showGuide(context, guideTitle, guideText)} />
      )}
    </div>
  );
}

/** Opens an explanation. */
export function showGuide(context: BuildContext, title: string, guide: ReactNode): void {
  showAppDialog(context, () => <GuideDialog title={title}>{guide}</GuideDialog>);
}

interface GuideProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** A dialog with a title bar that has a close button. */
export function GuideDialog({ title, children }: GuideProps) {
  return (
    <AppDialog
      insetPadding="24px 40px"
      radius={8}
      title={<span className={styles.guideTitle}>{title}</span>}
    >
      <div className={styles.close}>
        <CloseButton />
      </div>
      <div className={styles.guide}>{children}</div>
    </AppDialog>
  );
}
