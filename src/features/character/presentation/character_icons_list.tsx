/*
 * Draws one button for each character, in the order of the list and behind whatever the caller
 * passes as children. Pressing a tile pushes the card route of its character. On one's own strip,
 * the tiles beyond the registration limit are disabled and carry a lock; on another person's strip
 * no tile is locked.
 */
import { LockSimpleIcon } from '@phosphor-icons/react/dist/csr/LockSimple';
import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { CharacterCardRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { scrolledByMouse } from '@/shared/presentation/gestures/scrolled_by_mouse';
import { type CharacterListResponse, registrationLimit } from '../domain/character_list_response';
import { showAvatarName } from '../domain/show_avatar_name';
import { CharacterIcon } from './character_icon';
import styles from './character_icons_list.module.css';

interface Props {
  readonly list: CharacterListResponse;
  /** A person's own characters beyond the limit are locked. */
  readonly isMine: boolean;
  /** A tile in front of the icons. */
  readonly children?: ReactNode;
}

/** A strip of somebody's characters, each of which opens its card. */
export function CharacterIconsList({ list, isMine, children }: Props) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const fromWhere = isMine ? 'myPage' : 'userPage';
  return (
    <div ref={scrolledByMouse} className={styles.strip}>
      {children}
      {list.characters.map(({ characterId, avatarS3, avatarName }, index) => {
        // The index starts at zero: with a limit of 3, the tiles 0 to 2 open and the one at index
        // 3 is locked. Position alone decides, so a new order of the characters also changes which
        // ones are locked.
        const isLocked = isMine && index >= registrationLimit(list);
        return (
          <button
            key={characterId}
            type="button"
            className={styles.tile}
            disabled={isLocked}
            onClick={() =>
              router.push(CharacterCardRoute({ characterId, isMe: isMine, fromWhere }))
            }
          >
            <span className={styles.icon}>
              <CharacterIcon url={avatarS3} />
            </span>
            {isLocked && <LockSimpleIcon weight="fill" className={styles.lock} />}
            <span className={styles.name}>{showAvatarName(l10n, index, avatarName)}</span>
          </button>
        );
      })}
    </div>
  );
}
