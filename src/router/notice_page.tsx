import type { ReactNode } from 'react';
import { PopButton } from '@/shared/presentation/buttons/pop_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { useBuildContext } from './build_context';
import styles from './notice_page.module.css';

/** Replaces a page or dialog that can't be shown, and can be closed like one. */
export function NoticePage({ children }: { readonly children: ReactNode }) {
  const { canClose } = useBuildContext();
  return (
    <div className={styles.page}>
      <AppBar leading={canClose && <PopButton />} />
      <main className={styles.notice}>{children}</main>
    </div>
  );
}
