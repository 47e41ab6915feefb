import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Action } from '../buttons/use_busy_action';
import styles from './app_error_content.module.css';
import { ReloadButton } from './reload_button';

interface Props {
  readonly title: string;
  readonly detail?: string;
  readonly onReload?: Action | undefined;
}

/** Replaces content that could not be loaded. */
export function AppErrorContent({ title, detail, onReload }: Props) {
  return (
    <div className={styles.content} role="alert">
      <img src={assets.errorImage} width={240} alt="" />
      <p className={styles.title}>{title}</p>
      {detail && <p>{detail}</p>}
      {onReload && <ReloadButton onPressed={onReload} />}
    </div>
  );
}

AppErrorContent.connectionError = function ConnectionError({ onReload }: Pick<Props, 'onReload'>) {
  return <AppErrorContent title={useL10n().connectionError} onReload={onReload} />;
};
