/*
 * Draws the top of a character's page: the cover, the name, the profile text and a link to the
 * creator. The loaded details are handed down from the page, while the viewer's own name and
 * username come from their profile. What is missing or empty is replaced or left out here, so the
 * page can pass the details on unchecked.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import { CaretUpIcon } from '@phosphor-icons/react/dist/csr/CaretUp';
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { useMyUsername } from '@/features/profile/presentation/use_my_username';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useExpandableText } from '@/shared/hooks/use_expandable_text';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useWatch } from '@/state/react';
import { CharacterCover } from '../cover/character_cover';
import styles from './character_card_page.module.css';

interface Props {
  readonly detail: CharacterDetail;
  readonly isMe: boolean;
}

/**
 * The profile text is also the key of its element, so a changed text starts folded again instead
 * of keeping the state of the old one. An empty text leaves no gap, and an empty name gives way to
 * a general word.
 */
export function CardHead({ detail, isMe }: Props) {
  const l10n = useL10n();
  return (
    <div className={styles.head}>
      <CharacterCover detail={detail} />
      <div className={styles.panel}>
        <h1 className={styles.name}>{detail.avatarName || l10n.character2}</h1>
        {detail.characterProfile !== '' && (
          <Profile key={detail.characterProfile} text={detail.characterProfile} />
        )}
        <Creator detail={detail} isMe={isMe} />
      </div>
    </div>
  );
}

/** Three lines, and a button that shows the rest if some are cut off. */
function Profile({ text }: { readonly text: string }) {
  const l10n = useL10n();
  const { paragraph, isLong, isExpanded, toggle } = useExpandableText(text);
  // The icon and the label follow the same flag as the paragraph's class, so they change together.
  const Caret = isExpanded ? CaretUpIcon : CaretDownIcon;
  return (
    <>
      <p ref={paragraph} className={isExpanded ? styles.profile : styles.shortProfile}>
        {text}
      </p>
      {isLong && (
        <button type="button" className={styles.toggle} aria-expanded={isExpanded} onClick={toggle}>
          <Caret weight="bold" size="1.4em" />
          {isExpanded ? l10n.close : l10n.readMore}
        </button>
      )}
    </>
  );
}

/** The details of a character without a persona lack its creator, so one's own profile is used. */
function Creator({ detail, isMe }: Props) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const myUsername = useMyUsername();
  const myName = useWatch(myProfileNotifierProvider, ({ name }) => name);
  // Without a username there is no page to open, so an empty one disables the button below.
  const username = isMe ? myUsername : (detail.authorUsername ?? '');
  // An empty name is skipped like a missing one: with the name '' and the username 'plum', the
  // button shows 'plum'.
  const name = (isMe ? myName : detail.authorName) || username;
  return (
    <button
      type="button"
      className={styles.creator}
      disabled={username === ''}
      onClick={() => router.push(UserRouteRoute({ username }))}
    >
      {l10n.creator} : {name}
    </button>
  );
}
