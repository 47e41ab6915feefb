import type { ReactNode } from 'react';
import type { SupportedLocale } from '@/gen_l10n/l10n';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBuildContext } from './build_context';
import styles from './notice_page.module.css';

const notices: Readonly<Record<SupportedLocale, string>> = {
  en: 'This screen is not part of the client yet.',
  id: 'Layar ini belum ada di aplikasi.',
  ja: 'この画面はまだアプリにありません。',
  ko: '아직 앱에 없는 화면이에요.',
  ru: 'Этого экрана в приложении пока нет.',
  zh: '這個畫面還沒有加入 App。',
};

/** The honest page of a screen that is still to come: it names the screen and leads back. */
export function unbuiltPage(name: string): () => ReactNode {
  return () => <UnbuiltPage name={name} />;
}

function UnbuiltPage({ name }: { name: string }) {
  const context = useBuildContext();
  const l10n = useL10n();
  return (
    <main className={styles.page}>
      <h1>{name}</h1>
      <p>{notices[l10n.localeName]}</p>
      {context.router.canPop() && (
        <button type="button" onClick={() => context.close()}>
          {l10n.close}
        </button>
      )}
    </main>
  );
}
