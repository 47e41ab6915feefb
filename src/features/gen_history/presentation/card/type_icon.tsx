/*
 * Picks the icon for a picture: a smiley for a character, otherwise the one that belongs to its
 * type.
 */
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { PaletteIcon } from '@phosphor-icons/react/dist/csr/Palette';
import { SmileyIcon } from '@phosphor-icons/react/dist/csr/Smiley';
import { TextTIcon } from '@phosphor-icons/react/dist/csr/TextT';
import {
  type GeneratedImage,
  isCharacterImage,
} from '@/features/gen_common/domain/generated_image';

/**
 * Looked up by `picture.type`, so a new type needs an entry here.
 */
const icons = { theme: PaletteIcon, i2i: ImageIcon, t2i: TextTIcon };

/** Shows how a picture was made. */
export function TypeIcon({ picture }: { readonly picture: GeneratedImage }) {
  // The character check comes first and overrides the type.
  const Icon = isCharacterImage(picture) ? SmileyIcon : icons[picture.type];
  return <Icon weight="bold" />;
}
