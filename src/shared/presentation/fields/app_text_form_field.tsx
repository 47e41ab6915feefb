import { type HTMLAttributes, type ReactNode, type Ref, useId, useState } from 'react';
import styles from './app_text_form_field.module.css';

export interface AppTextFormFieldProps {
  readonly value: string;
  readonly onChanged: (text: string) => void;
  readonly hintText: string;
  /** What a screen reader calls it; the hint unless given. */
  readonly label?: string;
  readonly autofocus?: boolean;
  readonly keyboardType?: 'text' | 'email' | 'url' | 'numeric' | 'search' | 'none';
  readonly isPassword?: boolean;
  readonly maxLength?: number;
  /** Stands in place of the counter; "" hides it. */
  readonly counterText?: string;
  readonly maxLines?: number;
  readonly minLines?: number;
  readonly maxVisualLines?: number;
  readonly textColor?: string;
  readonly inputFormatters?: readonly ((text: string, before: string) => string)[];
  /** Gives the message shown under the field, or nothing when the text is good. */
  readonly validator?: (text: string) => string | undefined;
  readonly autovalidateMode?: 'disabled' | 'onUserInteraction' | 'always';
  readonly textInputAction?: HTMLAttributes<HTMLElement>['enterKeyHint'];
  readonly autoComplete?: string;
  readonly onFieldSubmitted?: (text: string) => void;
  readonly suffixIcon?: ReactNode;
  readonly isBordered?: boolean;
  readonly ref?: Ref<HTMLInputElement | HTMLTextAreaElement>;
}

export function AppTextFormField(props: AppTextFormFieldProps) {
  const [message] = useState<string>();
  const messageId = useId();
  return (
    <div className={styles.field}>
      <input
        ref={props.ref as Ref<HTMLInputElement>}
        className={styles.input}
        type={props.isPassword ? 'password' : 'text'}
        value={props.value}
        placeholder={props.hintText}
        aria-label={props.label ?? props.hintText}
        aria-describedby={messageId}
        onChange={(event) => props.onChanged(event.target.value)}
      />
      <p id={messageId}>{message}</p>
    </div>
  );
}
