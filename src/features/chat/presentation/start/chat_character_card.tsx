/*
 * Draws a character that somebody else made, with its picture, name, profile and creator. The
 * caller gives just the id and a hint about the cover; the rest is read from
 * `characterDetailsProvider`. The picture and the creator's line are separate buttons side by
 * side, because HTML doesn't allow one button inside another.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import { CaretUpIcon } from '@phosphor-icons/react/dist/csr/CaretUp';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { useBuildContext } from '@/router';
import { CharacterCardRoute, UserRouteRoute } from '@/router/routes';
import { useExpandableText } from '@/shared/hooks/use_expandable_text';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AlignNetworkImage } from '@/shared/presentation/pictures/network_images';
import { useWatch } from '@/state/react';
import styles from './chat_character_card.module.css';

interface Props {
  readonly characterId: number;
  /**
   * Whether a cover may be used at all. The search page sets it to false for a character whose
   * `avatarS3` is empty.
   */
  readonly hasCover: boolean;
}

/** Somebody else's character. Opens its card; the last line opens its creator's profile. */
export function ChatCharacterCard({ characterId, hasCover }: Props) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const detail = useWatch(characterDetailsProvider(characterId));
  // A missing username becomes an empty string, which disables the creator's button, so no profile
  // is opened without a name.
  const { authorName, authorUsername: username = '', characterProfile } = detail;
  // `||` rather than `??`, so an empty name is replaced too. The result also labels the picture's
  // button, which has no text.
  const name = detail.avatarName || l10n.character;
  // The cover needs both the hint and an address. With `hasCover` true and an empty `coverImage`,
  // the full body picture is used, just as with `hasCover` false.
  const picture = (hasCover && detail.coverImage) || detail.fullBodyS3;
  const open = () =>
    router.push(
      CharacterCardRoute({ characterId, isMe: false, fromWhere: 'chatStartableCharacterList' }),
    );
  return (
    <article className={styles.card}>
      <button type="button" className={styles.picture} aria-label={name} onClick={open}>
        <AlignNetworkImage url={picture} size="100%" />
      </button>
      <div className={styles.panel}>
        <h3 className={styles.name}>{name}</h3>
        {characterProfile && <Profile key={characterProfile} text={characterProfile} />}
        <button
          type="button"
          className={styles.creator}
          disabled={username === ''}
          onClick={() => router.push(UserRouteRoute({ username }))}
        >
          {`${l10n.creator} : ${authorName || username}`}
        </button>
      </div>
    </article>
  );
}

/** Three lines, and a button that shows the rest. */
function Profile({ text }: { readonly text: string }) {
  const l10n = useL10n();
  // The hook needs the paragraph's element, hence the ref. The card keys this component by its
  // text, so a changed profile starts afresh instead of keeping the expansion of the old one.
  const { paragraph, isLong, isExpanded, toggle } = useExpandableText(text);
  const Caret = isExpanded ? CaretUpIcon : CaretDownIcon;
  return (
    <>
      <p ref={paragraph} className={isExpanded ? styles.expanded : styles.collapsed}>
        {text}
      </p>
      {isLong && (
        <button type="button" className={styles.toggle} aria-expanded={isExpanded} onClick={toggle}>
          <Caret weight="bold" />
          {isExpanded ? l10n.close : l10n.readMore}
        </button>
      )}
    </>
  );
}
