/*
 * Provides the title and the body of an invitation to design a first character, for a host such as
 * a dialog to place. The button opens the design screen and waits for its result, which decides
 * whether the host hears about it through `onMade`.
 */
import { MagicWandIcon } from '@phosphor-icons/react/dist/csr/MagicWand';
import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import styles from './design_invitation.module.css';
import { navigateToCharacterGenerateScreen } from './open_design';

/**
 * The magic wand stands in when `icon` is omitted or null.
 */
export function DesignInvitationTitle({ icon }: { readonly icon?: ReactNode }) {
  const l10n = useL10n();
  return (
    <span className={styles.title}>
      <span className={styles.badge}>{icon ?? <MagicWandIcon weight="bold" />}</span>
      {l10n.generateAvatar}
    </span>
  );
}

interface Props {
  /**
   * Each text is also the React key of its list item, so the texts must differ.
   */
  readonly features: readonly string[];
  readonly onMade?: () => void;
}

/** What a first character unlocks, and a button to design one. */
export function DesignInvitation({ features, onMade }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const design = async () => {
    // Leaving the design screen without a truthy result doesn't call `onMade`, so the invitation
    // stays and can be used again.
    if (await navigateToCharacterGenerateScreen(context, ref)) onMade?.();
  };
  return (
    <>
      <p className={styles.lead}>{l10n.subscribeUnlocked}</p>
      <ul>
        {features.map((feature) => (
          <li key={feature} className={styles.feature}>
            {feature}
          </li>
        ))}
      </ul>
      <AppElevatedButton
        text={l10n.generateTryAvatar}
        width={s(278)}
        height={s(48)}
        isGradient
        onPressed={design}
        holds={false}
      />
    </>
  );
}
