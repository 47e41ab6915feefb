/*
 * Lays out the Create tab: a header, two buttons that start from text or from an image, and the
 * theme lists below them. Two hooks run the tab's background work and the tutorial for the second
 * picture, while useThemes supplies the lists once their code is loaded. Until then Browser is
 * undefined and the buttons stand alone; if loading fails, a part with a reload action appears.
 */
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
import { FailedPart } from '@/shared/presentation/layout/async_content';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { useProviderRef } from '@/state/react';
import { GenerateMenuItem } from './generate_menu_item';
import styles from './generate_screen.module.css';
import { useCreateTabWork } from './use_create_tab_work';
import { useSecondPictureTutorial } from './use_second_picture_tutorial';
import { useThemes } from './use_themes';

/** The Create tab, with all ways to make a picture. */
export function GenerateScreen() {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const page = useRef<HTMLDivElement>(null);
  const fromText = useRef<HTMLButtonElement>(null);
  const fromImage = useRef<HTMLButtonElement>(null);
  const themeLists = useRef<HTMLDivElement>(null);
  // Shared by the theme lists and the pull to refresh, so that a refresh applies to the list tab
  // that is selected.
  const tabs = useAppTabs();
  const themes = useThemes();
  useCreateTabWork();
  // The tutorial finds its target by the way of generating. The ref for the themes stays null
  // until their lists are rendered, and the tutorial is then not shown for them.
  useSecondPictureTutorial(page, { t2i: fromText, i2i: fromImage, theme: themeLists });

  const start = (type: GenerateType) => {
    hapticImpact('light');
    void startGenerateSettings(context, ref, type);
  };
  return (
    <AppPage
      ref={page}
      head={<AppHeader title={l10n.create} shouldFetchLevel hasTutorialKeys />}
      className={styles.page}
      onRefresh={() => themes.refresh(tabs.index)}
    >
      <div className={styles.menu}>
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
      </div>
      {themes.hasFailed && <FailedPart onReload={themes.load} />}
      {themes.Browser && <themes.Browser ref={themeLists} tabs={tabs} canCancelSearch />}
    </AppPage>
  );
}
