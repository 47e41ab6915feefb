import type { BuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showGuide } from '@/shared/presentation/layout/app_headline';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import styles from './scope_information_dialog.module.css';

/** Explains the beauty scope by two pictures. */
export function showScopeInformationDialog(context: BuildContext, ref: Ref): void {
  const { scopeHelpTitle, scopeHelpContent } = ref.read(abTestConfigProvider);
  const guide = (
    <>
      {scopeHelpContent}
      <BeautyScopeExample />
    </>
  );
  showGuide(context, scopeHelpTitle, guide);
}

function BeautyScopeExample() {
  const config = useProviderRef().read(abTestConfigProvider);
  const examples = [
    [config.scopeHelpLeftExampleTitle, config.scopeHelpLeftExampleImage],
    [config.scopeHelpRightExampleTitle, config.scopeHelpRightExampleImage],
  ] as const;
  return (
    <div className={styles.example}>
      {examples.map(([title, image]) => (
        <figure key={title}>
          <figcaption className={styles.caption}>{title}</figcaption>
          <div className={styles.picture}>
            <FitNetworkImage url={image} size={60} alt={title} />
          </div>
        </figure>
      ))}
    </div>
  );
}
