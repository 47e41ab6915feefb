import { type ComponentType, useState } from 'react';
import { supportedLocales } from '@/gen_l10n/l10n';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appThemes } from '@/shared/themes/app_theme';
import { themeChoiceProvider } from '@/shared/themes/theme_choice';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './showcase_page.module.css';

/** A file in `sections/`: it names itself and shows one part of the kit. */
interface SectionModule {
  readonly title: string;
  readonly Section: ComponentType;
}

const sections = Object.values(
  import.meta.glob<SectionModule>('./sections/*.tsx', { eager: true }),
);

/** Everything that screens are put together from, to look at and to try. */
export function ShowcasePage() {
  const [shown, setShown] = useState(() => decodeURIComponent(location.hash.slice(1)));
  const section = sections.find(({ title }) => title === shown) ?? sections[0];
  const show = (title: string) => {
    history.replaceState(history.state, '', `#${encodeURIComponent(title)}`);
    setShown(title);
  };
  return (
    <div className={styles.page}>
      <header className={styles.header}>
        <h1 className={styles.title}>Showcase</h1>
        <LookSwitch />
        <LanguageSwitch />
      </header>
      <nav className={styles.sections} aria-label="Sections">
        {sections.map(({ title }) => (
          <button
            key={title}
            type="button"
            ref={title === section?.title ? bringIntoSight : undefined}
            aria-current={title === section?.title}
            onClick={() => show(title)}
          >
            {title}
          </button>
        ))}
      </nav>
      <main key={section?.title} className={styles.body}>
        {section && <section.Section />}
      </main>
    </div>
  );
}

function bringIntoSight(button: HTMLButtonElement | null): void {
  button?.scrollIntoView({ inline: 'center' });
}

function LookSwitch() {
  const ref = useProviderRef();
  const chosen = useWatch(themeChoiceProvider);
  return appThemes.map((theme) => (
    <button
      key={theme}
      type="button"
      aria-pressed={theme === chosen}
      onClick={() => ref.notifier(themeChoiceProvider).setTheme(theme)}
    >
      {theme}
    </button>
  ));
}

function LanguageSwitch() {
  const { localeName } = useL10n();
  return (
    <select
      aria-label="Language"
      value={localeName}
      onChange={(event) => {
        location.search = `?language=${event.target.value}`;
      }}
    >
      {supportedLocales.map((locale) => (
        <option key={locale}>{locale}</option>
      ))}
    </select>
  );
}
