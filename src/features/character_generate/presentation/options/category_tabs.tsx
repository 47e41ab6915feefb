import { useLayoutEffect, useMemo, useRef } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import type { AppTabs } from '@/shared/presentation/lists/app_tabs';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { categoryRules } from '../../domain/character_prompt_categories';
import { genderOf } from '../../domain/character_prompt_selection';
import { categoryLabel } from '../labels';
import { AppearanceOptions } from './appearance_options';
import styles from './category_tabs.module.css';
import { PictureOptions } from './picture_options';
import type { OptionPageProps } from './shown_options';
import { DescribedOptions, TagOptions, TextOptions } from './worded_options';

interface Props extends Omit<OptionPageProps, 'category'> {
  readonly tabs: AppTabs;
}

const pages = {
  imageAndSlider: AppearanceOptions,
  squareImage: PictureOptions,
  roundImage: PictureOptions,
  tag: TagOptions,
  text: TextOptions,
  imageAndDescription: DescribedOptions,
};

/** A page of options for each category, in the order of the catalogue. */
export function CategoryTabs({ tabs, ...page }: Props) {
  const l10n = useL10n();
  const isFemale = genderOf(page.selection) === 'female';
  const categories = useMemo(
    () => [...page.catalogue.keys()].filter((category) => category !== 'breasts' || isFemale),
    [page.catalogue, isFemale],
  );
  const categoriesBefore = useRef(categories);
  // Undo can add or remove a tab before the visible one, or remove the visible one itself.
  useLayoutEffect(() => {
    const shown = categoriesBefore.current[tabs.index]!;
    categoriesBefore.current = categories;
    const place = categories.indexOf(shown);
    tabs.select(place < 0 ? Math.min(tabs.index, categories.length - 1) : place, 0);
  }, [tabs, categories]);
  return (
    <>
      <AppTabBar tabs={tabs} label={l10n.characterDesign} isScrollable className={styles.bar}>
        {categories.map((category) => categoryLabel(l10n, category))}
      </AppTabBar>
      <AppTabPages tabs={tabs}>
        {categories.map((category) => {
          const Page = pages[categoryRules[category].displayType];
          return (
            <ScrollArea key={category}>
              <div className={styles.page}>
                <Page category={category} {...page} />
              </div>
            </ScrollArea>
          );
        })}
      </AppTabPages>
    </>
  );
}
