/*
 * Presents the benefits of linking an X account, and below them the state of the link with a
 * button to change it. The state comes from connectXSettingProvider through AsyncContent, so the
 * benefits are readable while it loads or after it fails. The buttons only start the flows of the
 * x_link feature and keep no state here.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { XLogoIcon } from '@phosphor-icons/react/dist/csr/XLogo';
import { connectWithX } from '@/features/x_link/presentation/connect_with_x';
import { askAndDisconnectX } from '@/features/x_link/presentation/disconnect_x';
import { connectXSettingProvider } from '@/features/x_link/state/x_link';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { useProviderRef } from '@/state/react';
import styles from './connect_with_x_screen.module.css';
import { SettingsPage } from './settings_page';

/**
 * Keys of the localized texts, in the order shown. The const assertion keeps them as literal
 * types, which lets l10n[benefit] be checked by the compiler. With plain strings, a misspelt key
 * would go unnoticed or the lookup wouldn't compile.
 */
const benefits = [
  'connectWithXContent1',
  'connectWithXContent2',
  'connectWithXContent3',
  'connectWithXContent4',
] as const;

export function ConnectWithXScreen() {
  const l10n = useL10n();
  return (
    <SettingsPage title={l10n.connectWithX}>
      <section className={styles.card}>
        <XLogoIcon className={styles.logo} aria-hidden="true" />
        <h2 className={styles.title}>{l10n.connectWithXAccount}</h2>
        <ul className={styles.benefits}>
          {benefits.map((benefit) => (
            <li key={benefit}>
              <CheckCircleIcon weight="fill" className={styles.check} />
              {l10n[benefit]}
            </li>
          ))}
        </ul>
      </section>
      <AsyncContent provider={connectXSettingProvider}>
        {({ isLinkSuccess }) => <LinkState isLinked={isLinkSuccess} />}
      </AsyncContent>
    </SettingsPage>
  );
}

/**
 * Offers the one action that fits the state: disconnecting when linked, connecting otherwise. The
 * paragraph stays mounted in both cases and only its text changes, which lets its status role
 * announce the change to screen readers.
 */
function LinkState({ isLinked }: { readonly isLinked: boolean }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <div className={styles.link}>
      <p className={styles.state} role="status" data-linked={isLinked}>
        {isLinked ? l10n.connecting : l10n.disconnected}
      </p>
      {isLinked ? (
        <AppOutlinedButton
          text={l10n.disconnect}
          width="100%"
          borderColor="var(--border-neutral)"
          onPressed={() => askAndDisconnectX(context, ref)}
        />
      ) : (
        <AppElevatedButton
          text={l10n.doConnectWithX}
          width="100%"
          onPressed={() => connectWithX(context, ref)}
          holds={false}
        />
      )}
    </div>
  );
}
