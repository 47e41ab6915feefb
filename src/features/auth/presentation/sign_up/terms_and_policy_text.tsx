import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { launchInApp } from '@/shared/presentation/launch_url';
import { useProviderRef } from '@/state/react';
import styles from './terms_and_policy_text.module.css';

export function TermsAndPolicyText() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const open = (document: 'termsOfUseUrl' | 'privacyPolicyUrl') => () =>
    void launchInApp(context, ref, ref.read(abTestConfigProvider)[document]);
  return (
    <p className={styles.text}>
      {l10n.byContinuing}
      <button type="button" onClick={open('termsOfUseUrl')}>
        {l10n.termsOfUse}
      </button>
      {l10n.and}
      <button type="button" onClick={open('privacyPolicyUrl')}>
        {l10n.privacyPolicy}
      </button>
      {l10n.byContinuing3}
    </p>
  );
}
