import { EyeIcon } from '@phosphor-icons/react/dist/csr/Eye';
import { EyeSlashIcon } from '@phosphor-icons/react/dist/csr/EyeSlash';
import {
  type ChangeEvent,
  type ClipboardEvent,
  type HTMLAttributes,
  type InputEvent,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  type RefObject,
  type SyntheticEvent,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { flushSync } from 'react-dom';
import { useTypedText } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { characterCount, limitInsertion } from '@/shared/utils/characters';
import { inputMethodKey } from '@/shared/utils/input_method';
import styles from './app_text_form_field.module.css';
import { staysWithinLines } from './visual_lines';

type TextElement = HTMLInputElement | HTMLTextAreaElement;

/** Other browsers need a copy of the text, which is laid out again at every key press. */
const growsWithText = globalThis.CSS?.supports('field-sizing', 'content') ?? false;

export interface AppTextFormFieldProps {
  readonly value: string;
  readonly onChanged: (text: string) => void;
  readonly hintText: string;
  /** The field's name for screen readers; the hint by default. */
  readonly label?: string;
  readonly autofocus?: boolean;
  /** A text of the type "email" can't begin or end with a space, which some keyboards add. */
  readonly keyboardType?: 'text' | 'email' | 'username' | 'url' | 'numeric' | 'search';
  readonly isPassword?: boolean;
  /** In characters. Shows a counter unless `counterText` is given. */
  readonly maxLength?: number;
  /** Replaces the counter. "" hides it. */
  readonly counterText?: string;
  readonly maxLines?: number;
  readonly minLines?: number;
  /** Refuses edits that would need more lines on the screen, wrapped ones included. */
  readonly maxVisualLines?: number;
  readonly textColor?: string;
  readonly inputFormatters?: readonly ((text: string, before: string) => string)[];
  /** Returns the message to show under the field, or undefined for a valid text. */
  readonly validator?: (text: string) => string | undefined;
  readonly autovalidateMode?: 'disabled' | 'onUserInteraction' | 'always';
  readonly textInputAction?: HTMLAttributes<HTMLElement>['enterKeyHint'];
  readonly autoComplete?: string;
  readonly onFieldSubmitted?: (text: string) => void;
  readonly suffixIcon?: ReactNode;
  readonly isBordered?: boolean;
  /** Renders the text of a multiline field, which keeps its native caret and input methods. */
  readonly drawText?: (text: string) => ReactNode;
  readonly ref?: Ref<TextElement>;
}

/**
 * The text field of all forms. When a form calls `checkValidity()`, each invalid field shows its
 * message.
 */
export function AppTextFormField(props: AppTextFormFieldProps) {
  const { value, label, hintText, isPassword = false, maxLines = 1, minLines = 1 } = props;
  const { keyboardType = 'text', isBordered = true, maxLength } = props;
  const [isObscured, setObscured] = useState(isPassword);
  const element = useRef<TextElement>(null);
  const measure = useRef<HTMLDivElement>(null);
  const messageId = useId();
  const message = useValidation(props, element);
  const editing = useEditing(props, element, measure);
  useImperativeHandle(props.ref, () => element.current!, []);
  const isDrawn = props.drawText !== undefined;
  // The browser scrolls to the caret only after a key press, and before the rendered text has
  // grown.
  useLayoutEffect(() => {
    const { selectionEnd, parentElement: lines } = element.current!;
    if (isDrawn && selectionEnd === value.length) lines!.scrollTop = lines!.scrollHeight;
  }, [isDrawn, value]);

  const isMultiline = maxLines > 1;
  const needsCopy = !growsWithText || props.maxVisualLines !== undefined || isDrawn;
  const isPlainText = keyboardType === 'text' && !isPassword;
  const field = {
    className: styles.text,
    value,
    placeholder: hintText,
    'aria-label': label ?? hintText,
    'aria-invalid': message !== undefined,
    'aria-describedby': message === undefined ? undefined : messageId,
    autoFocus: props.autofocus,
    autoComplete: props.autoComplete ?? 'off',
    autoCapitalize: isPlainText ? undefined : 'none',
    autoCorrect: isPlainText ? undefined : 'off',
    spellCheck: isPlainText ? undefined : false,
    inputMode: keyboardType === 'username' ? 'email' : keyboardType,
    enterKeyHint: props.textInputAction,
    style: { color: props.textColor },
    ...editing,
  };
  const counter = props.counterText ?? (maxLength && `${characterCount(value)}/${maxLength}`);

  return (
    <div className={styles.field}>
      <div className={isBordered ? styles.bordered : styles.box}>
        <div
          className={isMultiline && isDrawn ? styles.drawn : styles.lines}
          style={{ minHeight: `${minLines * 1.5}em`, maxHeight: `${maxLines * 1.5}em` }}
        >
          {isMultiline ? (
            <textarea ref={element as RefObject<HTMLTextAreaElement>} rows={minLines} {...field} />
          ) : (
            <input
              ref={element as RefObject<HTMLInputElement>}
              type={isObscured ? 'password' : 'text'}
              {...field}
            />
          )}
          {isMultiline && needsCopy && (
            <div ref={measure} className={styles.measure} aria-hidden="true" translate="no">
              {props.drawText?.(value) ?? value}
              {'\u200b'}
            </div>
          )}
        </div>
        {isPassword ? (
          <EyeToggle isObscured={isObscured} onToggle={() => setObscured(!isObscured)} />
        ) : (
          props.suffixIcon
        )}
      </div>
      {(message || counter) && (
        <div className={styles.below}>
          <p id={messageId} className={styles.message} aria-live="polite">
            {message}
          </p>
          {counter}
        </div>
      )}
    </div>
  );
}

function EyeToggle(props: { readonly isObscured: boolean; readonly onToggle: () => void }) {
  const names = useControlNames();
  return (
    <button
      type="button"
      className={styles.eye}
      aria-label={names.showPassword}
      aria-pressed={!props.isObscured}
      // Keeps the focus in the field, and so the phone's keyboard open.
      onPointerDown={(event) => event.preventDefault()}
      onMouseDown={(event) => event.preventDefault()}
      onClick={props.onToggle}
    >
      {props.isObscured ? <EyeSlashIcon /> : <EyeIcon />}
    </button>
  );
}

/** The current message. Once one was shown, it is updated with each change of the text. */
function useValidation(
  { value, validator, autovalidateMode = 'disabled' }: AppTextFormFieldProps,
  element: RefObject<TextElement | null>,
): string | undefined {
  const [isAsked, setAsked] = useState(autovalidateMode === 'always');
  const [first] = useState(value);
  const message = validator?.(value);
  useLayoutEffect(() => {
    const field = element.current;
    field?.setCustomValidity(message ?? '');
    const ask = (event: Event) => {
      event.preventDefault();
      setAsked(true);
    };
    field?.addEventListener('invalid', ask);
    return () => field?.removeEventListener('invalid', ask);
  }, [message, element]);
  const isTouched = autovalidateMode === 'onUserInteraction' && value !== first;
  if (isTouched && !isAsked) setAsked(true);
  return isAsked || isTouched ? message : undefined;
}

/** Applies the field's rules to each edit, but not while an input method is composing. */
function useEditing(
  props: AppTextFormFieldProps,
  element: RefObject<TextElement | null>,
  measure: RefObject<HTMLElement | null>,
) {
  const { value, keyboardType, inputFormatters = [], maxLength, maxVisualLines } = props;
  /** The text before the word that an input method is composing, and the caret if that was cut. */
  const composing = useRef<{ readonly before: string; caret?: number }>(undefined);
  const [typing, setTyping] = useState({ before: value, text: value });
  // Any other text comes from the form, for instance once it has sent what was typed.
  const isTyped = value === typing.text && value !== typing.before;
  useTypedText(isTyped ? value : undefined);
  const isReplaced = value !== typing.text;
  useLayoutEffect(() => {
    // Chromium drops the composed word with the old text, but doesn't tell.
    if (isReplaced) composing.current = undefined;
  }, [isReplaced]);
  const isCleared = value === '' && isReplaced;
  useLayoutEffect(() => {
    if (isCleared && element.current === document.activeElement) endWord(element.current!);
  }, [isCleared, element]);

  const onChanged = (text: string) => {
    setTyping({ before: value === typing.text ? typing.before : value, text });
    props.onChanged(text);
  };
  const accept = (text: string, before: string, caret: number): string => {
    let accepted = keyboardType === 'email' ? withoutUnseen(text) : text;
    for (const format of inputFormatters) accepted = format(accepted, before);
    if (maxVisualLines !== undefined && measure.current !== null) {
      if (!staysWithinLines(measure.current, accepted, before, maxVisualLines)) accepted = before;
    }
    return maxLength === undefined ? accepted : limitInsertion(accepted, before, caret, maxLength);
  };
  /** To cut a correction would spoil the word. */
  const isTooLong = (text: string, before: string) =>
    maxLength !== undefined && characterCount(text) > Math.max(maxLength, characterCount(before));
  const settle = (field: TextElement, before: string, isCorrection = false) => {
    const typed = field.value;
    const caret = field.selectionEnd ?? typed.length;
    const accepted =
      isCorrection && isTooLong(typed, before) ? before : accept(typed, before, caret);
    if (accepted !== typed) {
      const place = Math.max(0, accepted.length - (typed.length - caret));
      field.value = accepted;
      field.setSelectionRange(place, place);
    }
    if (accepted !== value) onChanged(accepted);
  };
  const endComposing = (field: TextElement) => {
    if (composing.current === undefined) return;
    const { before, caret } = composing.current;
    composing.current = undefined;
    settle(field, before);
    // Chromium puts it where the whole word would have ended.
    if (caret !== undefined) field.setSelectionRange(caret, caret);
  };
  /**
   * Inserts what the field accepts of a text, if that isn't all that was `given`. Unlike a new value for
   * the field, this preserves the browser's undo history.
   */
  const insertAccepted = (event: SyntheticEvent<TextElement>, given: string, text = given) => {
    const field = event.currentTarget;
    const start = field.value.slice(0, field.selectionStart ?? undefined);
    const end = field.value.slice(field.selectionEnd ?? undefined);
    const before = composing.current?.before ?? field.value;
    const isFull = composing.current !== undefined && characterCount(field.value) === maxLength;
    const accepted =
      isFull && isTooLong(start + text.trimEnd() + end, field.value)
        ? field.value
        : accept(start + text + end, before, start.length + text.length);
    const rest = accepted.slice(start.length, accepted.length - end.length);
    const inserted = start + rest + end === accepted ? rest : text;
    if (inserted === given) return;
    if (composing.current !== undefined) composing.current.caret = start.length + inserted.length;
    const isRefused = inserted === '' && start + end === field.value;
    // After what a keyboard inserts at once, Chromium moves the caret by the length of all of it.
    const mayReplace = event.type === 'paste' || composing.current !== undefined;
    if (isRefused || (mayReplace && document.execCommand('insertText', false, inserted)))
      event.preventDefault();
  };
  return {
    onBeforeInput: (event: InputEvent<TextElement>) => {
      // React also announces a composed word, which is there already.
      if (event.nativeEvent.type !== 'compositionend') insertAccepted(event, event.data);
    },
    onChange: ({ target, nativeEvent }: ChangeEvent<TextElement>) => {
      const { inputType } = nativeEvent as globalThis.InputEvent;
      // A script that writes into the field also ends the composed word, and Chromium doesn't tell.
      if (inputType === undefined) composing.current = undefined;
      if (composing.current !== undefined) return onChanged(target.value);
      // An undo may bring back a stored text that is longer than allowed.
      const before = inputType?.startsWith('history') ? typing.before : value;
      // An iPhone's keyboard and spelling menus correct a word without composing it.
      settle(target, before, inputType === 'insertReplacementText');
    },
    // Some browsers announce a paste by this event only.
    onPaste: (event: ClipboardEvent<TextElement>) => {
      const text = event.clipboardData.getData('text');
      insertAccepted(event, text, keyboardType === 'email' ? withoutUnseen(text) : text);
    },
    onCompositionStart: () => {
      composing.current = { before: value };
    },
    onCompositionEnd: (event: { currentTarget: TextElement }) => endComposing(event.currentTarget),
    onKeyDown: (event: KeyboardEvent<TextElement>) => {
      const field = event.currentTarget;
      if (event.key !== 'Enter' || field instanceof HTMLTextAreaElement) return;
      if (event.keyCode === inputMethodKey) return;
      // The next field would take it for its own: a multiline one begins a new line.
      event.preventDefault();
      // Android's keyboards still compose the last word, and the form sends what it was last
      // rendered with.
      flushSync(() => endComposing(field));
      props.onFieldSubmitted?.(field.value);
      if (props.textInputAction === 'next') fieldAfter(field)?.focus();
      // Only this closes a phone's keyboard.
      else if (matchMedia('(pointer: coarse)').matches) field.blur();
    },
  };
}

/** An address without the spaces around it and the invisible characters that are copied with it. */
function withoutUnseen(address: string): string {
  return address.replace(/\p{Cf}/gu, '').trim();
}

/**
 * Before iOS 18.4, the keyboard goes on with its last word in a field that was cleared. That word ends
 * with the focus, which another field has for a moment, so that the keyboard stays open.
 */
function endWord(field: TextElement): void {
  const goesOn = '(-webkit-touch-callout: none) and (not (text-autospace: normal))';
  if (!globalThis.CSS?.supports(goesOn)) return;
  const other = field.cloneNode() as TextElement;
  field.after(other);
  other.focus({ preventScroll: true });
  field.focus({ preventScroll: true });
  other.remove();
}

function fieldAfter(field: TextElement): HTMLElement | undefined {
  const fields = [...(field.form?.elements ?? [])].filter((element) =>
    element.matches('input, textarea'),
  );
  return fields[fields.indexOf(field) + 1] as HTMLElement | undefined;
}
