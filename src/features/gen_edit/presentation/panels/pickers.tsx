/*
 * Offers colours, fonts and bubble shapes as strips of buttons. The pickers hold no state: the
 * caller passes the current choice, which is marked as pressed, and gets the new one through
 * onPicked. The colour and font buttons keep the focus in the text field, so that the keyboard
 * stays open while a style is tried.
 */
import { useEffect } from 'react';
import { scrolledByMouse } from '@/shared/presentation/gestures/scrolled_by_mouse';
import { type Color, cssColor } from '../../domain/color';
import { cssFontFamily, type FontFamily, fontFamilies, fonts } from '../../domain/fonts';
import { bubblePaths } from '../../state/bubble_shapes';
import { loadTypefaces } from '../painting/load_font';
import { useToolNames } from '../tool_names';
import styles from './panels.module.css';
import { keepFocus } from './tool_button';

/**
 * The current choice is compared by identity, so it has to be the very value from the list.
 */
interface Props<Choice> {
  readonly current: Choice;
  readonly onPicked: (choice: Choice) => void;
}

export function HorizontalColorPicker(
  props: Props<Color> & { readonly palette: readonly Color[] },
) {
  // A colour that is in the palette twice is marked at both places.
  const { palette, current, onPicked } = props;
  return (
    <fieldset ref={scrolledByMouse} className={styles.strip} aria-label={useToolNames().color}>
      {palette.map((color, place) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a palette is fixed, and has colours twice
          key={place}
          type="button"
          className={styles.swatch}
          style={{ background: cssColor(color) }}
          aria-label={cssColor(color)}
          aria-pressed={color === current}
          onMouseDown={keepFocus}
          onClick={() => onPicked(color)}
        />
      ))}
    </fieldset>
  );
}

export function HorizontalFontPicker({ current, onPicked }: Props<FontFamily>) {
  // Each chip is written in its own font, so the typefaces are needed as soon as the strip is
  // shown. The void keeps the promise from being returned, as React would take it for a cleanup
  // function.
  useEffect(() => void loadTypefaces(), []);
  return (
    <fieldset ref={scrolledByMouse} className={styles.strip} aria-label={useToolNames().font}>
      {fontFamilies.map((family) => (
        <button
          key={family}
          type="button"
          className={styles.chip}
          style={{ fontFamily: cssFontFamily(family) }}
          aria-pressed={family === current}
          onMouseDown={keepFocus}
          onClick={() => onPicked(family)}
        >
          {fonts[family].name}
        </button>
      ))}
    </fieldset>
  );
}

/**
 * A path is both the choice and the key, so the paths must differ from each other. Screen readers
 * get a number counted from 1, as the pictures have no names.
 */
export function ShapePicker({ current, onPicked }: Props<string>) {
  const names = useToolNames();
  return (
    <fieldset ref={scrolledByMouse} className={styles.shapes} aria-label={names.shape}>
      {bubblePaths.map((path, place) => (
        <button
          key={path}
          type="button"
          className={styles.shape}
          aria-pressed={path === current}
          onClick={() => onPicked(path)}
        >
          <img src={path} alt={`${names.shape} ${place + 1}`} width={36} height={27} />
        </button>
      ))}
    </fieldset>
  );
}
