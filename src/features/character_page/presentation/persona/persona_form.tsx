/*
 * Gives the persona forms their common frame: a title, a card with the fields and a save button at
 * the foot. Pressing the button checks the fields through the form element, then either calls
 * onSave or leads the user to the first invalid field with a warning. PersonaField lays out one
 * labelled entry inside it.
 */
import { type ReactNode, useRef } from 'react';
import page from '@/features/character/presentation/character_page.module.css';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { FeatureGuideButton } from '@/shared/presentation/buttons/feature_guide_button';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCard } from '@/shared/presentation/layout/app_card';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppRequiredIcon } from '@/shared/presentation/layout/app_required_icon';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import styles from './persona.module.css';

interface Props {
  readonly title: string;
  /** Called if all fields are valid. Without it, saving is disabled. */
  readonly onSave: Action | undefined;
  readonly children: ReactNode;
}

/** A form for a part of a persona. It stays open after saving. */
export function PersonaForm({ title, onSave, children }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // The save button is drawn in the page's foot, outside the form element, so the check reaches
  // the fields through this ref.
  const form = useRef<HTMLFormElement>(null);
  const save = () => {
    // The result of onSave is returned, so that the button receives its promise if there is one.
    if (form.current?.checkValidity()) return onSave?.();
    // querySelector finds the first match in document order, which is the topmost invalid field.
    form.current?.querySelector(':invalid')?.scrollIntoView({ block: 'center' });
    return showToast(context, ref, l10n.unfilledItemsExist, { type: 'warning' });
  };
  // Without onSave the button gets undefined instead of save. noValidate turns off the browser's
  // own messages on submitting, but checkValidity still works. Preventing the submit keeps the
  // Enter key from reloading the page.
  return (
    <AppPage
      head={<AppBar title={title} />}
      foot={<AppElevatedButton text={l10n.doSave} height={s(48)} onPressed={onSave && save} />}
      hasCards
      className={page.page}
    >
      <AppCard hasShadow={false}>
        <form
          ref={form}
          className={styles.form}
          noValidate
          onSubmit={(event) => event.preventDefault()}
        >
          {children}
        </form>
      </AppCard>
    </AppPage>
  );
}

interface FieldProps {
  readonly label: string;
  /**
   * Only draws the mark. The form that uses the field must itself see to it that a value is there.
   */
  readonly isRequired?: boolean;
  /**
   * An explicit undefined is allowed, as DialogueFields passes it for the rows after the first. No
   * guide button is drawn then.
   */
  readonly onGuide?: (() => void) | undefined;
  readonly children: ReactNode;
}

export function PersonaField({ label, isRequired = false, onGuide, children }: FieldProps) {
  return (
    <div className={styles.field}>
      <div className={styles.label}>
        <span>
          {label} {isRequired && <AppRequiredIcon size="1em" />}
        </span>
        {onGuide && <FeatureGuideButton size={s(20)} onTap={onGuide} />}
      </div>
      {children}
    </div>
  );
}
