/*
 * Draws a row for each example dialogue, with a button for its situation and a field for its line,
 * and a button that adds a row. It holds no rows itself: each change goes to onChanged as a
 * function from the current rows to new ones. That matters most for situations, which are chosen
 * on another page while the rows may change. The rows are therefore looked up again when the
 * choice arrives.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus';
import { type Dialogue, holdsSeparator } from '@/features/character/domain/dialogue';
import { useBuildContext } from '@/router';
import { QuoteExampleRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import styles from './persona.module.css';
import { PersonaField } from './persona_form';
import { showDialogueGuide } from './persona_guides';

/**
 * Limits adding only: with 9 rows the add button is shown, with 10 it is gone. A longer list would
 * still be drawn in full.
 */
const mostDialogues = 10;

interface Props {
  readonly dialogues: readonly Dialogue[];
  /**
   * Takes an edit instead of finished rows, so that the owner can apply it to its latest rows and
   * not to those of an earlier render.
   */
  readonly onChanged: (edit: (rows: readonly Dialogue[]) => readonly Dialogue[]) => void;
}

/** The example dialogues of a persona. Rows can't be removed: empty ones aren't saved. */
export function DialogueFields({ dialogues, onChanged }: Props) {
  const context = useBuildContext();
  const l10n = useL10n();
  const situationOf = ({ situation }: Dialogue) => situation ?? l10n.doNotSelectSituation;
  const change = (index: number, part: Partial<Dialogue>) =>
    onChanged((rows) => changedAt(rows, index, part));
  const chooseSituation = async (dialogue: Dialogue, index: number) => {
    // The list of used situations includes this row's own. The page still lets it be tapped,
    // because it is also passed as the current one.
    const chosen = await context.push<string>(
      QuoteExampleRoute({
        currentSelectedQuote: situationOf(dialogue),
        otherSelectedQuote: dialogues.map(situationOf),
      }),
    );
    // Nothing was chosen, so the row keeps its situation.
    if (chosen === undefined) return;
    // The language may have changed on that page.
    const isNone = chosen === context.l10n.doNotSelectSituation;
    // The text for no situation is a label in the user's language, so it is stored as undefined
    // and not as text.
    const situation = isNone ? undefined : chosen;
    onChanged((rows) => {
      // Another device may have changed the lines meanwhile, and the choice was made for this one.
      const isSame = (row: Dialogue | undefined) => row?.line === dialogue.line;
      // The old position is tried first, because several rows can have the same line, such as
      // empty ones. If row 1 was 'Aye.' and is now at 0, findIndex gives 0.
      const place = isSame(rows[index]) ? index : rows.findIndex(isSame);
      // The line is gone from the rows, so the dialogue is added again at the end with its
      // situation, and the choice isn't lost.
      if (place === -1) return [...rows, { ...dialogue, situation }];
      return changedAt(rows, place, { situation });
    });
  };
  return (
    <>
      {dialogues.map((dialogue, index) => {
        // Also the row's key. It depends on the position and not on the line, so typing doesn't
        // remount the field and lose the focus.
        const label = `${l10n.exampleDialogue} ${index + 1}`;
        // The guide is the same for every row, so only the first offers it.
        const onGuide = index === 0 ? () => showDialogueGuide(context) : undefined;
        return (
          <PersonaField key={label} label={label} onGuide={onGuide}>
            <button
              type="button"
              className={styles.situation}
              onClick={() => chooseSituation(dialogue, index)}
            >
              <span className={styles.situationText}>{situationOf(dialogue)}</span>
              <CaretRightIcon weight="bold" />
            </button>
            <AppTextFormField
              label={label}
              hintText={l10n.respondInCharacterTone}
              value={dialogue.line}
              onChanged={(line) => change(index, { line })}
              maxLength={40}
              validator={(text) =>
                holdsSeparator(text) ? l10n.invalidCharactersIncluded : undefined
              }
            />
          </PersonaField>
        );
      })}
      {dialogues.length < mostDialogues && (
        <button
          type="button"
          className={styles.add}
          onClick={() => onChanged((rows) => [...rows, { line: '' }])}
        >
          <PlusIcon weight="bold" />
          {l10n.addDialogue}
          <CaretDownIcon weight="bold" />
        </button>
      )}
    </>
  );
}

/**
 * Gives new rows and leaves the old ones untouched. A part with an undefined situation clears it,
 * as the spread copies undefined too. An index outside the rows changes nothing.
 */
function changedAt(rows: readonly Dialogue[], index: number, part: Partial<Dialogue>) {
  return rows.map((row, place) => (place === index ? { ...row, ...part } : row));
}
