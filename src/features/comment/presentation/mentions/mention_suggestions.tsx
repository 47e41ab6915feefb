/*
 * Suggests people for the mention at the caret of a text field and writes the chosen name into it.
 * useMentionWord supplies the word, the provider looks up matching users for it, and a tap
 * replaces the typed part with the full username. The field itself is the shared state: the word
 * is read from it and the result is written back to it.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { replaceInField } from '@/shared/utils/text_field';
import { useWatch } from '@/state/react';
import { signBefore } from '../../domain/mention_word';
import { mentionSuggestedUsersProvider } from '../../state/mention_suggested_users';
import styles from './mention_suggestions.module.css';
import { useMentionWord } from './use_mention_word';

interface Props {
  readonly field: RefObject<HTMLTextAreaElement | null>;
  readonly text: string;
  /** The side of the field. A list that is too long starts at the end next to the field. */
  readonly side: 'above' | 'below';
  /** Sets its position on the screen. */
  readonly className: string | undefined;
}

/** People who match the mention being typed. A tap completes it. */
export function MentionSuggestions({ text, ...props }: Props) {
  const isMentionReleased = useWatch(abTestConfigProvider, (config) => config.isMentionReleased);
  // The inner component is mounted only while there is text, so its listeners and its word go away
  // once the field is emptied.
  return isMentionReleased && text !== '' && <Suggestions {...props} />;
}

function Suggestions({ field, side, className }: Omit<Props, 'text'>) {
  const l10n = useL10n();
  const list = useRef<HTMLDivElement>(null);
  const [word, forgetWord] = useMentionWord(field, list);
  const users = useWatch(mentionSuggestedUsersProvider(word)).value;
  // Runs again when other users arrive, since the list may have grown out of view below the field.
  useEffect(() => {
    if (users && side === 'below') list.current?.scrollIntoView({ block: 'nearest' });
  }, [users, side]);
  // Covers both a lookup without a value yet and one that found nobody.
  if (!users?.length) return null;

  // The word is cleared first, so the list closes without waiting for the next reading of the
  // field.
  const complete = (username: string) => {
    forgetWord();
    insertMentionText(field.current!, `@${username}`);
  };
  return (
    <div ref={list} className={`${styles[side]} ${className}`}>
      <ul aria-label={l10n.mention}>
        {users.map(({ username, name, avatarUrl }) => (
          <li key={username}>
            <button
              type="button"
              className={styles.tile}
              // Keeps the focus in the field, and the phone's keyboard open.
              onMouseDown={(event) => event.preventDefault()}
              onClick={() => complete(username)}
            >
              <AppRoundImage url={avatarUrl} size={s(36)} />
              <span className={styles.names}>
                <span className={styles.name}>{name || l10n.anonymous}</span>
                <span className={styles.username}>@{username}</span>
              </span>
            </button>
          </li>
        ))}
      </ul>
    </div>
  );
}

function insertMentionText(field: HTMLTextAreaElement, mention: string): void {
  const caret = field.selectionStart;
  const sign = signBefore(field.value, caret);
  field.focus({ preventScroll: true });
  if (sign !== undefined) replaceInField(field, sign, caret, `${mention} `);
}
