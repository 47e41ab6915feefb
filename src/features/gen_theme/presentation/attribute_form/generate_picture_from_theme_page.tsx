/*
 * Renders a fixed list of attributes as a tab bar with one page per attribute. The bar and the
 * pages are both built from `attributes` and share one `tabs` object, so their order agrees and
 * the selected tab decides which page is shown. The page takes no props and keeps no state beyond
 * the tabs.
 */
import { SettingsCard } from '@/features/gen_common/presentation/generation_screen/settings_card';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { AttributeTextItem } from '../attribute_text_item';
import styles from './generate_picture_from_theme_page.module.css';

interface GeneratePictureFromThemeAttribute {
  readonly key: string;
  /**
   * Each text is also the React key of its item, so the texts of one attribute must differ from
   * each other.
   */
  readonly label: string;
  /** The options. */
  readonly texts: readonly string[];
}

const title = 'テーマ名が入ります';

/**
 * The order here is the order of the tabs and of the pages. As every `texts` is empty, each page
 * shows just its label as a heading.
 */
const attributes: readonly GeneratePictureFromThemeAttribute[] = [
  { key: 'avatar', label: 'キャラクター', texts: [] },
  { key: 'tops', label: 'トップス', texts: [] },
  { key: 'topsColor', label: 'トップスの色', texts: [] },
  { key: 'outer', label: 'アウター', texts: [] },
  { key: 'bottoms', label: 'ボトムス', texts: [] },
  { key: 'shoes', label: '靴', texts: [] },
  { key: 'bag', label: 'カバン', texts: [] },
  { key: 'background', label: '背景', texts: [] },
  { key: 'freeWord', label: '自由入力', texts: [] },
];

/** A theme shown as a list of attributes. It has no options, and nothing links to it. */
export function GeneratePictureFromThemePage() {
  const tabs = useAppTabs();
  return (
    <div className={styles.screen} lang="ja">
      <AppBar title={title} />
      <main className={styles.main}>
        <AppTabBar tabs={tabs} label={title} isScrollable>
          {attributes.map(({ label }) => label)}
        </AppTabBar>
        <AppTabPages tabs={tabs}>
          {attributes.map(({ key, label, texts }) => (
            <SettingsCard key={key}>
              <div className={styles.attribute}>
                <h2 className={styles.label}>{label}</h2>
                {texts.map((text) => (
                  <AttributeTextItem key={text} text={text} selected={false} />
                ))}
              </div>
            </SettingsCard>
          ))}
        </AppTabPages>
      </main>
    </div>
  );
}
