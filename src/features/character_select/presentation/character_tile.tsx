/*
 * Draws a character as a picture with its name, selectable or only for show. OwnCharacterTile
 * takes a whole character and picks the picture: the icon if there is one, otherwise the full body
 * picture from the character's details. Both ways end in CharacterTile, which knows nothing of
 * characters and only draws what it is given.
 */
import type { Character } from '@/features/character/domain/character';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { GenerateAttributeImageItem } from '@/features/gen_common/presentation/generate_attribute_image_item';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useWatch } from '@/state/react';
import styles from './character_tile.module.css';

interface Props {
  readonly name: string;
  readonly image: string;
  readonly isSelected: boolean;
  readonly isDimmed?: boolean;
  /** Without it the tile can't be tapped. */
  readonly onTap?: () => void;
}

/** A character's picture with its name below. */
export function CharacterTile({ name, image, isSelected, isDimmed = false, onTap }: Props) {
  const l10n = useL10n();
  // Without onTap the picture is inert, so it can be neither clicked nor focused. The name lies
  // outside that element and stays readable for screen readers. A character without a name gets
  // the general label.
  return (
    <div className={styles.tile}>
      <div className={isDimmed ? styles.dimmed : styles.picture} inert={onTap === undefined}>
        <GenerateAttributeImageItem
          image={image}
          shape="square"
          selected={isSelected}
          onTap={() => onTap?.()}
          size="100%"
          alignment="top center"
          label={name || l10n.character}
        />
      </div>
      {name !== '' && <div className={styles.name}>{name}</div>}
    </div>
  );
}

/**
 * Name and image are left out, as both are derived from the character.
 */
interface OwnProps extends Omit<Props, 'name' | 'image'> {
  readonly character: Character;
}

export function OwnCharacterTile({ character, ...props }: OwnProps) {
  const { avatarName: name, avatarS3, characterId } = character;
  // An empty avatarS3 means that there is no icon yet. The fallback is a component of its own
  // because it calls a hook, which can't be done conditionally here, so details are watched only
  // for characters that need them.
  if (avatarS3 !== '') return <CharacterTile name={name} image={avatarS3} {...props} />;
  return <FullBodyTile characterId={characterId} name={name} {...props} />;
}

/** Used while the service is still making the character's icon. */
function FullBodyTile({
  characterId,
  ...props
}: Omit<Props, 'image'> & { readonly characterId: number }) {
  // Only the picture is selected from the details, as the tile needs nothing else of them.
  const image = useWatch(characterDetailsProvider(characterId), ({ fullBodyS3 }) => fullBodyS3);
  return <CharacterTile image={image} {...props} />;
}
