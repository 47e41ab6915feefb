import { TextTIcon } from '@phosphor-icons/react/dist/csr/TextT';
import { useRef } from 'react';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { AppHeader } from '@/features/header/presentation/app_header';
import { assets, inLanguage } from '@/gen/assets';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef } from '@/state/react';
import { GenerateMenuItem } from './generate_menu_item';
import styles from './generate_screen.module.css';
import { useCreateTabWork } from './use_create_tab_work';
import { useSecondPictureTutorial } from './use_second_picture_tutorial';

const { onboarding02 } = assets.onboarding.signUp;

/** The Create tab: where every picture begins. */
export function GenerateScreen() {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const fromText = useRef<HTMLButtonElement>(null);
  useCreateTabWork();
  useSecondPictureTutorial(fromText);

  const startFromText = () => {
    hapticImpact('light');
    void startGenerateSettings(context, ref, 't2i');
  };
  return (
    <AppPage
      head={<AppHeader title={l10n.create} shouldFetchLevel hasTutorialKeys />}
      className={styles.menu}
    >
      <GenerateMenuItem
        ref={fromText}
        icon={<TextTIcon weight="bold" />}
        label={l10n.t2i}
        introduction={{
          picture: inLanguage(onboarding02, l10n.localeName),
          text: l10n.generate2ndTutorialT2iText,
        }}
        onTap={startFromText}
      />
    </AppPage>
  );
}
