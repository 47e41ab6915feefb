/*
 * Shows every file named in the asset table, grouped by the table's top-level entries.
 */
import { assets } from '@/gen/assets';
import { Specimen } from '../specimen';
import styles from './3_shipped_pictures.module.css';

export const title = 'Shipped pictures';

/**
 * Flattens nested entries: `{ a: 'x.png', b: { c: 'y.png' } }` gives both paths. The string case
 * must come first, as a string's own values are strings again and the recursion would never end.
 */
function pathsIn(entry: unknown): readonly string[] {
  if (typeof entry === 'string') return [entry];
  return Object.values(entry as object).flatMap(pathsIn);
}

const entries = Object.entries(assets);
/**
 * Top-level paths have no group of their own, so they are gathered into the first one.
 */
const groups: readonly (readonly [string, unknown])[] = [
  ['On their own', entries.map(([, entry]) => entry).filter((entry) => typeof entry === 'string')],
  ...entries.filter(([, entry]) => typeof entry !== 'string'),
];

export function Section() {
  return groups.map(([name, entry]) => (
    <Specimen key={name} name={name}>
      {pathsIn(entry).map((path) => (
        <figure key={path} className={styles.picture}>
          {path.endsWith('.csv') ? (
            <a href={path}>Open</a>
          ) : (
            <img src={path} alt="" loading="lazy" />
          )}
          <figcaption>{path.slice(path.lastIndexOf('/') + 1)}</figcaption>
        </figure>
      ))}
    </Specimen>
  ));
}
