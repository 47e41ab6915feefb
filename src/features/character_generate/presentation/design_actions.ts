/*
 * Links the controls of the design screen to the choices, the history and the picture requests. A
 * change is first stored in the selection provider, then requested; `PictureRequests` reads the
 * selection back through the callbacks, and the picture that arrives becomes a history entry with
 * the choices it was sent with. Undo, redo and "Done" go the opposite way: they take the choices
 * from the current entry and drop whatever was requested since. Storing must come before
 * requesting, as an idle `request` reads the selection at once.
 */
import type { BuildContext } from '@/router';
import type { V3CharacterGenerateRouteArgs } from '@/router/routes';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { characterGenerateRepositoryProvider } from '../data/character_generate_repository';
import { listenForPicture } from '../data/design_pictures';
import {
  addHistory,
  type DesignHistory,
  indexOfPicture,
} from '../domain/character_generate_history';
import type {
  CharacterPromptCategory,
  CharacterPromptSubCategory,
  TwoToneKind,
} from '../domain/character_prompt_categories';
import type {
  CategorizedCharacterPromptOptions,
  CharacterPromptOption,
  Gender,
} from '../domain/character_prompt_option';
import {
  type CharacterPromptSelection,
  genderOf,
  restoreChoices,
  selectOption,
  selectSubCategory,
  selectSubSubCategory,
  toggleOption,
} from '../domain/character_prompt_selection';
import { changeGender } from '../domain/default_choices';
import { PictureRequests } from '../domain/picture_requests';
import { unmetColorCount } from '../domain/selection_checks';
import { changeHistory, currentEntry, type Design } from '../state/design_state';

/** The actions of the design screen's controls. One instance per visit. */
export class DesignActions {
  readonly requests: PictureRequests;

  constructor(
    private readonly context: BuildContext,
    private readonly ref: Ref,
    readonly design: Design,
    args: V3CharacterGenerateRouteArgs,
    onWaitingChanged: (isWaiting: boolean) => void,
  ) {
    this.requests = new PictureRequests({
      // Read when a request is sent, not when it is queued. Three changes made during one drawing
      // therefore lead to one further request, with the latest choices.
      selection: () => this.#selection,
      send: (selection) =>
        ref.read(characterGenerateRepositoryProvider).generateCharacter(selection),
      listen: (pictureId, onFrame) => listenForPicture(ref, pictureId, onFrame),
      // Tells a new picture from a repeated message about one that is already in the history,
      // which would otherwise be added twice.
      hasPicture: (pictureId) => indexOfPicture(ref.read(design.historyProvider), pictureId) >= 0,
      // Runs once per accepted request, so changes that were merged into one request give one
      // toast and one event.
      onAccepted() {
        const { visualCreationStarted } = context.l10n;
        showToast(context, ref, visualCreationStarted, { type: 'loading', position: 'bottom' });
        ref.read(amplitudeServiceProvider).logEvent('characterGenerate', { Type: typeOf(args) });
      },
      onRefused: () => showToast(context, ref, context.l10n.errorOccurred, { type: 'error' }),
      onPicture(standingImage, selection) {
        // The empty `distortingImage` makes "Done" confirm this entry first, and `isOriginal:
        // false` keeps it from simply closing the page.
        const entry = { selection, standingImage, distortingImage: {}, isOriginal: false };
        changeHistory(ref, design, (history) => addHistory(history, entry));
      },
      onWaitingChanged,
    });
  }

  /**
   * An undefined result means that the tap changes nothing. An incomplete set of colours is stored
   * but not requested: in a scheme of two, the first tap stores one colour and warns that two are
   * needed, and the second completes the pair and requests the picture.
   */
  tapOption(option: CharacterPromptOption): void {
    const selection = toggleOption(this.#selection, option);
    if (selection === undefined) return;
    const count = unmetColorCount(selection, option.category);
    if (count === undefined) {
      this.#draw(selection);
      return;
    }
    this.#selection = selection;
    this.#tell(this.context.l10n.warningColorCount(count), 'warning');
  }

  /**
   * Tapping the present gender returns before the choices are touched or a picture is requested.
   */
  chooseGender(gender: Gender, catalogue: CategorizedCharacterPromptOptions): void {
    if (gender === genderOf(this.#selection)) return;
    this.#draw(changeGender(this.#selection, catalogue, gender));
  }

  /**
   * Doesn't use `#draw`, because the user is asked to wait here even if no earlier picture is
   * pending.
   */
  chooseAge(appearance: CharacterPromptOption): void {
    this.#selection = selectOption(this.#selection, appearance);
    this.requests.request();
    this.#tell(this.context.l10n.pleaseWaitForIllustrationCompletion, 'loading');
  }

  /** Switches between the tabs of a category. This alone doesn't request a picture. */
  showTab(category: CharacterPromptCategory, tab: CharacterPromptSubCategory): void {
    this.#selection = selectSubCategory(this.#selection, category, tab);
  }

  /**
   * Like `showTab`, this only stores the selection and requests nothing.
   */
  showKind(category: CharacterPromptCategory, kind: TwoToneKind): void {
    this.#selection = selectSubSubCategory(this.#selection, category, kind);
  }

  /** Undo and redo. */
  step(move: (history: DesignHistory) => DesignHistory): void {
    // The history must move first, since `returnToPicture` reads the entry that is current
    // afterwards. Going back from the third version to the second restores the choices of the
    // second.
    changeHistory(this.ref, this.design, move);
    this.returnToPicture();
  }

  /** Drops all changes and requests made since the visible picture. */
  returnToPicture(): void {
    const entry = currentEntry(this.ref, this.design);
    if (entry === undefined) return;
    this.#selection = restoreChoices(this.#selection, entry.selection.selections);
    // Also raises the turn number, so the answer to an earlier request can't put its picture on
    // top of the restored one.
    this.requests.rest(entry.standingImage.pictureId);
  }

  #draw(selection: CharacterPromptSelection): void {
    this.#selection = selection;
    // Must be checked before `request`, which itself makes the state pending; afterwards, even a
    // first change would be announced as queued.
    if (this.requests.isPending) {
      this.#tell(this.context.l10n.newVisualCreationAfterPrevious, 'loading');
    }
    this.requests.request();
  }

  #tell(message: string, type: 'loading' | 'warning'): void {
    showToast(this.context, this.ref, message, { type });
  }

  /**
   * Reads the provider at each access instead of keeping a copy, so the actions and the page work
   * on the same value.
   */
  get #selection(): CharacterPromptSelection {
    return this.ref.read(this.design.selectionProvider);
  }

  set #selection(selection: CharacterPromptSelection) {
    this.ref.notifier(this.design.selectionProvider).set(selection);
  }
}

/**
 * A guest counts as 'First' whether or not there is a source character; only for members does that
 * decide between 'Addition' and 'Edit'.
 */
function typeOf({ beforeUserRegistrationComplete, sourceCharacter }: V3CharacterGenerateRouteArgs) {
  if (beforeUserRegistrationComplete) return 'First';
  return sourceCharacter === undefined ? 'Addition' : 'Edit';
}
