import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './app_error_content.module.css';

interface Props {
  readonly title: string;
  readonly detail?: string;
}

/** Stands where something could not be loaded. */
export function AppErrorContent({ title, detail }: Props) {
  return (
    <div className={styles.content} role="alert">
      <img src={assets.errorImage} width={240} alt="" />
      <p className={styles.title}>{title}</p>
      {detail && <p>{detail}</p>}
    </div>
  );
}

AppErrorContent.connectionError = function ConnectionError() {
  return <AppErrorContent title={useL10n().connectionError} />;
};
