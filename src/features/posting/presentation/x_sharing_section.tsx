import { XLogoIcon } from '@phosphor-icons/react/dist/csr/XLogo';
import { connectWithX } from '@/features/x_link/presentation/connect_with_x';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppCheckListTile } from '@/shared/presentation/fields/app_check_list_tile';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { Centered } from '@/shared/presentation/layout/centered';
import { useProviderRef } from '@/state/react';
import type { XSharing } from '../state/x_sharing';
import styles from './x_sharing_section.module.css';

interface Props {
  readonly sharing: XSharing;
  readonly isChosen: boolean;
  readonly onChanged: (isChosen: boolean) => void;
}

/** A switch to share the post to X, or the reason why that isn't possible. */
export function XSharingSection({ sharing, isChosen, onChanged }: Props) {
  const l10n = useL10n();
  switch (sharing) {
    case 'loading':
      return (
        <Centered>
          <AppCircularProgressIndicator />
        </Centered>
      );
    case 'failed':
      return <p className={styles.note}>{l10n.errorOccurred}</p>;
    case 'overLimit':
      return <p className={styles.note}>{l10n.connectWithXLimitExceededMessage}</p>;
    case 'notLinked':
      return <Invitation />;
    case 'linked':
      return (
        <section>
          <h2 className={styles.heading}>{l10n.postOnXSelectTitle}</h2>
          <AppCheckListTile
            title={l10n.postOnX}
            isSelected={isChosen}
            onTap={() => onChanged(true)}
          />
          <AppCheckListTile
            title={l10n.notPostOnX}
            isSelected={!isChosen}
            onTap={() => onChanged(false)}
          />
        </section>
      );
  }
}

function Invitation() {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <section>
      <h2 className={styles.heading}>{l10n.postOnSNSSelectTitle}</h2>
      <div className={styles.panel}>
        <XLogoIcon className={styles.logo} aria-hidden="true" />
        <p className={styles.offer}>{l10n.connectWithXModalBody1}</p>
        <p className={styles.note}>{l10n.connectWithXModalBody2}</p>
        <AppOutlinedButton
          text={l10n.doConnectWithX}
          width="100%"
          onPressed={() => connectWithX(context, ref)}
        />
      </div>
    </section>
  );
}
