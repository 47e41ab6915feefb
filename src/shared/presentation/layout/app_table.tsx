/*
 * Builds a real table from a pair of headings and a list of rows. Each heading and cell gets its
 * own `ScaleDown`, so one long text shrinks alone and its neighbours keep their size.
 */
import type { ReactNode } from 'react';
import styles from './app_table.module.css';
import { ScaleDown } from './scale_down';

interface Props {
  /**
   * The text is also the React key, so the two must differ.
   */
  readonly headings: readonly [string, string];
  readonly rows: readonly {
    /**
     * Must be unique among the rows.
     */
    readonly key: string;
    readonly left: ReactNode;
    readonly right: ReactNode;
  }[];
}

/** Two equal columns in a rounded frame. Content that is too wide for its cell shrinks. */
export function AppTable({ headings, rows }: Props) {
  return (
    <table className={styles.table}>
      <thead>
        <tr>
          {headings.map((heading) => (
            <th key={heading} scope="col">
              <ScaleDown>{heading}</ScaleDown>
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map(({ key, left, right }) => (
          <tr key={key}>
            <td>
              <ScaleDown>{left}</ScaleDown>
            </td>
            <td>
              <ScaleDown>{right}</ScaleDown>
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  );
}
