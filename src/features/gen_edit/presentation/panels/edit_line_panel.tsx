/*
 * Shows the pen's straightening switch, stroke width and color. All of them read the pen from the
 * editor's tools and write their changes back there, so the panel has no state of its own and the
 * settings outlast it. Strokes already drawn aren't touched.
 */
import { LineSegmentIcon } from '@phosphor-icons/react/dist/csr/LineSegment';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef, useWatch } from '@/state/react';
import type { Pen } from '../../domain/paint_object';
import { textFillColorChoice } from '../../domain/palettes';
import { useToolNames } from '../tool_names';
import { useEditor } from '../use_editor';
import { Panel } from './panel';
import styles from './panels.module.css';
import { HorizontalColorPicker } from './pickers';
import { SliderRow } from './slider_row';

/** The settings of the pen, for new strokes. */
export function EditLinePanel() {
  const l10n = useL10n();
  const names = useToolNames();
  const ref = useProviderRef();
  const { editImageUiStateProvider, editToolsProvider } = useEditor();
  const pen = useWatch(editToolsProvider, (tools) => tools.pen);

  // Each control passes only the property it changes.
  const change = (changes: Partial<Pen>) => ref.notifier(editToolsProvider).changePen(changes);
  // Closing the panel also puts the pen away: the tools return to 'select' mode, with nothing
  // selected.
  const close = () => {
    ref.notifier(editToolsProvider).setMode('select');
    ref.notifier(editImageUiStateProvider).deSelectPaintObject();
  };
  // A toggle: each click inverts the current setting, and aria-pressed tells assistive technology
  // which state it is in.
  const straight = (
    <button
      type="button"
      className={styles.chip}
      aria-pressed={pen.isStraight}
      onClick={() => change({ isStraight: !pen.isStraight })}
    >
      {l10n.buttonStraighten}
    </button>
  );
  return (
    <Panel name={names.pen} header={straight} onClose={close}>
      <SliderRow
        icon={LineSegmentIcon}
        label={names.strokeWidth}
        value={pen.strokeWidth}
        min={1}
        max={20}
        onChanged={(strokeWidth) => change({ strokeWidth })}
      />
      <HorizontalColorPicker
        palette={textFillColorChoice}
        current={pen.color}
        onPicked={(color) => change({ color })}
      />
    </Panel>
  );
}
