/*
 * Draws one button with a character's picture and name, and below them either a prompt to fill in
 * the details or a summary of profile, language and publication scope. Whether
 * `characterSettingId` is undefined decides between the two. A press pushes the character's card
 * route in both cases.
 */
import type { ChatStartableCharacter } from '@/features/character/domain/chat_startable_character';
import { Language } from '@/features/character/domain/language';
import { publicationScopeText } from '@/features/character/domain/persona';
import { useBuildContext } from '@/router';
import { CharacterCardRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import styles from './chat_startable_character_card.module.css';

interface Props {
  readonly character: ChatStartableCharacter;
}

/** One of the person's own characters, with its settings for a chat. Opens the character's card. */
export function ChatStartableCharacterCard({ character }: Props) {
  const l10n = useL10n();
  const { router } = useBuildContext();
  const { characterId } = character;
  // `isMe` is fixed to true, so a character of somebody else must not be passed in.
  const open = () =>
    router.push(
      CharacterCardRoute({ characterId, isMe: true, fromWhere: 'chatStartableCharacterList' }),
    );
  // The fallbacks differ: `||` also treats an empty profile as unset, while `?? 0` replaces just a
  // missing `isPublic`, which then reads like a stored 0.
  return (
    <button type="button" className={styles.card} onClick={open}>
      <span className={styles.head}>
        <span className={styles.icon}>
          <ContainNetworkImage url={character.avatarS3} size="100%" />
        </span>
        {character.avatarName}
      </span>
      {character.characterSettingId === undefined ? (
        <span className={styles.missing}>{l10n.setCharacterDetails}</span>
      ) : (
        <span className={styles.persona}>
          {l10n.profile}
          <b className={styles.profile}>{character.characterProfile || l10n.unset}</b>
          <Fact label={l10n.language} value={Language.codeToDisplayedName(character.language)} />
          <Fact
            label={l10n.publicationScope}
            value={publicationScopeText(l10n, character.isPublic ?? 0)}
          />
        </span>
      )}
    </button>
  );
}

/**
 * Built from inline elements because it sits inside a button, where HTML allows no block content.
 */
function Fact({ label, value }: { readonly label: string; readonly value: string }) {
  return (
    <span className={styles.fact}>
      {label}
      <span>:</span>
      <b>{value}</b>
    </span>
  );
}
