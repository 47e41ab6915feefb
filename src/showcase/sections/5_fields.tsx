/*
 * Lets the shared form fields be tried out: text fields with validators and line limits, the
 * negative prompt, a choice among three tiles and a checkbox. The fields are controlled: each gets
 * its value from state here and hands changes back through a setter, so a field whose setter were
 * left out would not keep what is typed. Nothing is sent or stored.
 */
import { useRef, useState } from 'react';
import { NegativePromptTextFormField } from '@/features/gen_common/prompt/presentation/negative_prompt_text_form_field';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppCheckListTile } from '@/shared/presentation/fields/app_check_list_tile';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { Specimen } from '../specimen';

export const title = 'Fields';

export function Section() {
  // Gives the button access to the form element. `noValidate` only turns off the browser's own
  // check on submitting; `checkValidity()` still runs when called, and fires `invalid` at each
  // field that fails.
  const form = useRef<HTMLFormElement>(null);
  const [mail, setMail] = useState('');
  // The validator counts code units: seven give the message, eight pass.
  const [password, setPassword] = useState('');
  const [caption, setCaption] = useState('');
  const [lines, setLines] = useState('');
  // The index of the chosen tile, which starts at "Everyone". As one number is compared with each
  // index, exactly one tile is selected, and tapping it again changes nothing.
  const [choice, setChoice] = useState(0);
  const [isAgreed, setAgreed] = useState(false);
  // The text and the choice of the defaults are kept apart, so switching the defaults doesn't by
  // itself alter what was typed.
  const [negativePrompt, setNegativePrompt] = useState('');
  const [hasDefaults, setHasDefaults] = useState(true);
  return (
    <>
      <Specimen name="AppTextFormField">
        <form ref={form} noValidate style={{ display: 'grid', gap: 12, width: '100%' }}>
          <AppTextFormField
            value={mail}
            onChanged={setMail}
            hintText="Mail address"
            keyboardType="email"
            autoComplete="email"
            validator={(text) => (text.includes('@') ? undefined : 'This is no mail address.')}
          />
          <AppTextFormField
            value={password}
            onChanged={setPassword}
            hintText="Password"
            isPassword
            autoComplete="current-password"
            validator={(text) => (text.length < 8 ? 'At least 8 characters, please.' : undefined)}
          />
          <AppElevatedButton text="Validate" onPressed={() => form.current?.checkValidity()} />
        </form>
        <AppTextFormField
          value={caption}
          onChanged={setCaption}
          hintText="Grows up to six lines"
          maxLength={120}
          maxLines={6}
        />
        <AppTextFormField
          value={lines}
          onChanged={setLines}
          hintText="Takes no more than three lines on the screen"
          minLines={3}
          maxLines={3}
          maxVisualLines={3}
          isBordered={false}
        />
      </Specimen>
      <Specimen name="NegativePromptTextFormField">
        <NegativePromptTextFormField
          text={negativePrompt}
          onChanged={setNegativePrompt}
          isDefaultNegativePrompts={hasDefaults}
          onDefaultChanged={setHasDefaults}
        />
      </Specimen>
      <Specimen name="AppCheckListTile">
        {['Everyone', 'Followers only', 'Only me'].map((name, index) => (
          <AppCheckListTile
            key={name}
            title={name}
            subtitle={index === 1 ? 'People whom you have accepted' : undefined}
            isSelected={choice === index}
            onTap={() => setChoice(index)}
            verticalMargin={0}
          />
        ))}
      </Specimen>
      <Specimen name="AppCheckboxText">
        <AppCheckboxText
          text="I have read the terms"
          value={isAgreed}
          onChanged={setAgreed}
          activeColor="var(--primary)"
        />
      </Specimen>
    </>
  );
}
