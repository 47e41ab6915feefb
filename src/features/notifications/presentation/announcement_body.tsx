import { useBuildContext } from '@/router';
import { launchInApp } from '@/shared/presentation/launch_url';
import { useProviderRef } from '@/state/react';
import styles from './official_notification.module.css';

interface Props {
  readonly body: string;
  /** Shown below the text; empty for none. */
  readonly link: string;
}

export function AnnouncementBody({ body, link }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <div className={styles.body}>
      {body}
      {link !== '' && (
        <button
          type="button"
          className={styles.link}
          onClick={() => launchInApp(context, ref, link)}
        >
          {link}
        </button>
      )}
    </div>
  );
}
