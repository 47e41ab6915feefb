/*
 * Renders the characters as sortable rows that open a card when tapped. A row's position carries
 * meaning: the first is the main character and gets the badge. A finished drag is translated into
 * swaps and handed to the shared list's notifier; nothing is reordered in local state, so the new
 * order comes back through the `characters` prop.
 */
import { DragDropProvider, type DragEndEvent } from '@dnd-kit/react';
import { isSortable, useSortable } from '@dnd-kit/react/sortable';
import { DotsSixVerticalIcon } from '@phosphor-icons/react/dist/csr/DotsSixVertical';
import type { Character } from '@/features/character/domain/character';
import { swapsOfMove } from '@/features/character/domain/character_order';
import { showAvatarName } from '@/features/character/domain/show_avatar_name';
import { CharacterIcon } from '@/features/character/presentation/character_icon';
import { charactersProvider } from '@/features/character/state/characters';
import { useBuildContext } from '@/router';
import { CharacterCardRoute } from '@/router/routes';
import { resultOf } from '@/shared/domain/result';
import { useL10n } from '@/shared/l10n/use_l10n';
import { tellFailure } from '@/shared/presentation/app_async_action';
import { sortingSensors } from '@/shared/presentation/gestures/sorting_sensors';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { useProviderRef } from '@/state/react';
import styles from './character_list_page.module.css';

/** A row opens its character's card. After a long press, it can be dragged to another place. */
export function CharacterRows({ characters }: { readonly characters: readonly Character[] }) {
  const context = useBuildContext();
  const ref = useProviderRef();

  const drop = ({ canceled, operation: { source } }: DragEndEvent) => {
    // A cancelled drag must leave the order alone. The second check also narrows the type, which
    // gives access to the two indexes below.
    if (canceled || !isSortable(source)) return;
    // The indexes refer to the list as it was rendered: dragging the first row to the third place
    // gives 0 and 2.
    const swaps = swapsOfMove(characters, source.initialIndex, source.index);
    // No button waits for this change, so its result goes to `tellFailure` instead of back to a
    // caller.
    const change = resultOf(() => ref.notifier(charactersProvider).changeOrder(swaps));
    void tellFailure(context, ref, change);
  };
  const open = ({ characterId }: Character) => {
    // An empty picture URL on the main character makes the list load again, whichever row was
    // tapped. The card opens without waiting for it.
    if (characters[0]?.avatarS3 === '') void ref.notifier(charactersProvider).load();
    void context.push(CharacterCardRoute({ characterId, isMe: true, fromWhere: 'avatarSelect' }));
  };
  return (
    <DragDropProvider sensors={sortingSensors} onDragEnd={drop}>
      <div className={styles.rows}>
        {characters.map((character, index) => (
          <Row key={character.characterId} character={character} index={index} onTap={open} />
        ))}
      </div>
    </DragDropProvider>
  );
}

interface RowProps {
  readonly character: Character;
  readonly index: number;
  readonly onTap: (character: Character) => void;
}

function Row({ character, index, onTap }: RowProps) {
  const l10n = useL10n();
  // The id belongs to the character and not to the place, so a row keeps its identity when the
  // order changes. The index must be the row's position in the rendered list, because `drop` reads
  // its indexes from here.
  const sortable = useSortable({ id: character.characterId, index });
  // Follows from the position alone, so the badge moves as soon as another character comes first.
  const isMain = index === 0;
  return (
    <button
      ref={sortable.ref}
      type="button"
      className={isMain ? styles.mainRow : styles.row}
      data-lifted={sortable.isDragging}
      onClick={() => onTap(character)}
    >
      <DotsSixVerticalIcon weight="bold" className={styles.handle} />
      <span className={styles.icon}>
        <CharacterIcon url={character.avatarS3} isWhole />
      </span>
      <span className={styles.texts}>
        {isMain && <span className={styles.badge}>{l10n.simpleMain}</span>}
        <span className={styles.name}>
          <ScaleDown>
            <span className={styles.line}>{showAvatarName(l10n, index, character.avatarName)}</span>
          </ScaleDown>
        </span>
      </span>
    </button>
  );
}
