/*
 * Edits the selected text: its content, font, colour and writing direction. What is shown comes
 * from the look passed in, but each change is applied to the layer that useSelection reads at that
 * moment, because the look has no real place. Typing amends the current undo step, while a change
 * of style adds a step of its own.
 */
import { ArrowsHorizontalIcon } from '@phosphor-icons/react/dist/csr/ArrowsHorizontal';
import { ArrowsVerticalIcon } from '@phosphor-icons/react/dist/csr/ArrowsVertical';
import { KeyboardIcon } from '@phosphor-icons/react/dist/csr/Keyboard';
import { useRef } from 'react';
import { moveCursorToEnd } from '@/shared/utils/text_field';
import type { TextObject } from '../../domain/paint_object';
import { textFillColorChoice } from '../../domain/palettes';
import { withText } from '../../domain/text_layout';
import { useToolNames } from '../tool_names';
import styles from './panels.module.css';
import { HorizontalColorPicker, HorizontalFontPicker } from './pickers';
import { SelectedLayerPanel } from './selected_layer_panel';
import { ToolButton } from './tool_button';
import { useSelection } from './use_selection';

type Style = Partial<Pick<TextObject, 'color' | 'fontFamily' | 'isVerticalWriting'>>;

export function EditTextPanel({ look }: { readonly look: TextObject }) {
  const { text, color, fontFamily, isVerticalWriting } = look;
  const names = useToolNames();
  const act = useSelection();
  const field = useRef<HTMLTextAreaElement>(null);

  const restyle = (style: Style) =>
    act((editor, layer) => editor.updatePaintObject({ ...layer, ...style }));
  // Replaces the whole text at each change of the field. As no step is added, one undo takes back
  // the typing together with the step it amended.
  const write = (typed: string) =>
    act((editor, layer) => {
      // The selection can be any layer, and withText takes only a text.
      if (layer.kind === 'text') editor.updatePaintObjectWithoutHistory(withText(layer, typed));
    });
  const toggleKeyboard = () => {
    const element = field.current!;
    // ToolButton keeps the focus where it is on a press, so the field still has it here if the
    // keyboard was open. Otherwise this test would fail each time, and the button could never
    // close the keyboard.
    if (document.activeElement === element) return element.blur();
    element.focus();
    moveCursorToEnd(element);
  };
  const buttons = (
    <>
      <ToolButton icon={KeyboardIcon} label={names.keyboard} onPressed={toggleKeyboard} />
      <ToolButton
        icon={isVerticalWriting ? ArrowsHorizontalIcon : ArrowsVerticalIcon}
        label={isVerticalWriting ? names.writeHorizontally : names.writeVertically}
        onPressed={() => restyle({ isVerticalWriting: !isVerticalWriting })}
      />
    </>
  );
  // The field has one row for "Hi" and two as soon as there is a line break, however many lines
  // follow. A text that is empty on mounting takes the focus at once.
  return (
    <SelectedLayerPanel name={names.text} buttons={buttons}>
      <textarea
        ref={field}
        className={styles.field}
        aria-label={names.text}
        rows={text.includes('\n') ? 2 : 1}
        autoFocus={text === ''}
        value={text}
        onChange={(event) => write(event.target.value)}
      />
      <HorizontalFontPicker current={fontFamily} onPicked={(it) => restyle({ fontFamily: it })} />
      <HorizontalColorPicker
        palette={textFillColorChoice}
        current={color}
        onPicked={(it) => restyle({ color: it })}
      />
    </SelectedLayerPanel>
  );
}
