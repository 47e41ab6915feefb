import {
  type PromptPublicationRange,
  promptPublicationRanges,
} from '@/features/post/domain/prompt_publication_range';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDropdown } from '@/shared/presentation/fields/app_dropdown';
import styles from './post_form.module.css';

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

/** Selects who may see a post's prompt. */
export function PromptVisibility({ range, onChanged }: Props) {
  const l10n = useL10n();
  return (
    <section>
      <h2 className={styles.heading}>{l10n.promptVisibility}</h2>
      <AppDropdown
        label={l10n.promptVisibility}
        value={range}
        options={promptPublicationRanges}
        textOf={(offered) => l10n[labelKeys[offered]]}
        onChanged={onChanged}
      />
    </section>
  );
}
