import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import { useId } from 'react';
import {
  type PromptPublicationRange,
  promptPublicationRanges,
} from '@/features/post/domain/prompt_publication_range';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './prompt_visibility.module.css';

const labelKeys = {
  all: 'publish',
  followersOnly: 'publishToFollowers',
  followingUsersOnly: 'publishToFollowings',
  private: 'doNotPublish',
} as const;

interface Props {
  readonly range: PromptPublicationRange;
  readonly onChanged: (range: PromptPublicationRange) => void;
}

/** The choice of who may see a post's prompt. */
export function PromptVisibility({ range, onChanged }: Props) {
  const l10n = useL10n();
  const id = useId();
  return (
    <section>
      <label className={styles.label} htmlFor={id}>
        {l10n.promptVisibility}
      </label>
      <div className={styles.field}>
        <select
          id={id}
          className={styles.menu}
          value={range}
          onChange={({ target }) =>
            onChanged(promptPublicationRanges[target.selectedIndex] ?? 'all')
          }
        >
          {promptPublicationRanges.map((offered) => (
            <option key={offered} value={offered}>
              {l10n[labelKeys[offered]]}
            </option>
          ))}
        </select>
        <CaretDownIcon className={styles.caret} weight="bold" aria-hidden="true" />
      </div>
    </section>
  );
}
