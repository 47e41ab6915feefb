/*
 * Fills the list page when there are no characters, pairing an invitation to design one with a
 * button that requests the list again, since an empty list can also mean that it has to be fetched
 * anew.
 */
import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import {
  DesignInvitation,
  DesignInvitationTitle,
} from '@/features/character_generate/presentation/design_invitation';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import { s } from '@/shared/themes/scale';
import styles from './character_list_page.module.css';

/**
 * The page passes the same callback here as for its own refresh, so both reload the list in the
 * same way.
 */
export function NoCharacters({ onReload }: { readonly onReload: Action }) {
  const l10n = useL10n();
  return (
    <div className={styles.empty}>
      <div className={styles.invitation}>
        <h2>
          <DesignInvitationTitle />
        </h2>
        <DesignInvitation features={[l10n.characterBasedGeneration, l10n.enableAchievement]} />
      </div>
      <AppOutlinedButton
        text={l10n.reload}
        icon={<ArrowClockwiseIcon weight="bold" style={{ fontSize: s(18) }} />}
        isIconLeading
        height={s(48)}
        borderColor="var(--border-neutral)"
        onPressed={onReload}
      />
    </div>
  );
}
