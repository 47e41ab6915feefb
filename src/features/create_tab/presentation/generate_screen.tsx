import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { TextTIcon } from '@phosphor-icons/react/dist/csr/TextT';
import { useRef } from 'react';
import type { GenerateType } from '@/features/gen_common/domain/generate_type';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { AppHeader } from '@/features/header/presentation/app_header';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef } from '@/state/react';
import { GenerateMenuItem } from './generate_menu_item';
import styles from './generate_screen.module.css';
import { useCreateTabWork } from './use_create_tab_work';
import { useSecondPictureTutorial } from './use_second_picture_tutorial';

/** The Create tab: where every picture begins. */
export function GenerateScreen() {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const fromText = useRef<HTMLButtonElement>(null);
  const fromImage = useRef<HTMLButtonElement>(null);
  useCreateTabWork();
  useSecondPictureTutorial({ t2i: fromText, i2i: fromImage });

  const start = (type: GenerateType) => {
    hapticImpact('light');
    void startGenerateSettings(context, ref, type);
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
        onTap={() => start('t2i')}
      />
      <GenerateMenuItem
        ref={fromImage}
        icon={<ImageIcon weight="bold" />}
        label={l10n.i2i}
        onTap={() => start('i2i')}
      />
    </AppPage>
  );
}
