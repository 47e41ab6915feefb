/*
 * Lists the tokens that the style sheet declares, read from its raw text, once in each theme.
 */
import tokens from '@/shared/themes/tokens.css?raw';
import styles from './0_colours.module.css';

export const title = 'Colours';

/**
 * The colon picks out declarations; a use such as `var(--primary)` has none after the name.
 */
const declared = [...tokens.matchAll(/(--[\w-]+):/g)].map(([, name]) => name!);
/**
 * A token declared more than once gets a single row, which also keeps the keys unique.
 */
const names = [...new Set(declared)];

export function Section() {
  return (
    <div className={styles.looks}>
      {(['light', 'dark'] as const).map((theme) => (
        <ul key={theme} className={styles.look} data-theme={theme}>
          {names.map((name) => (
            <li key={name} className={styles.token}>
              <span className={styles.colour} style={{ background: `var(${name})` }} />
              {name.slice(2)}
            </li>
          ))}
        </ul>
      ))}
    </div>
  );
}
