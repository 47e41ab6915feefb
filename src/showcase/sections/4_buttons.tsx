/*
 * Lays out the shared buttons in their variants: plain, with icons, disabled, waiting, failing,
 * and with labels or widths that strain the layout. The handlers are stand-alone functions with no
 * effect beyond time or an error, so a button can be pressed again and again. Buttons shown
 * without a handler demonstrate the look they take when there is nothing to press.
 */
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus';
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import { useState } from 'react';
import { AppCircleIconButton } from '@/shared/presentation/buttons/app_circle_icon_button';
import { AppCircularButton } from '@/shared/presentation/buttons/app_circular_button';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { AppSeeMoreButton } from '@/shared/presentation/buttons/app_see_more_button';
import { AppTextClearButton } from '@/shared/presentation/buttons/app_text_clear_button';
import { AppTextCopyButton } from '@/shared/presentation/buttons/app_text_copy_button';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { CircularDownloadButton } from '@/shared/presentation/buttons/circular_download_button';
import { FeatureGuideButton } from '@/shared/presentation/buttons/feature_guide_button';
import { PopButton } from '@/shared/presentation/buttons/pop_button';
import { ReturnButton } from '@/shared/presentation/buttons/return_button';
import { s } from '@/shared/themes/scale';
import { delay } from '@/shared/utils/delay';
import { Specimen } from '../specimen';

export const title = 'Buttons';

/**
 * Returns the promise of the delay, so a button that awaits its handler has a second and a half in
 * which its waiting state can be seen.
 */
const work = () => delay(1500);
/**
 * Waits first, so that the waiting state shows before the failure does. The error leaves as a
 * rejected promise, not as a synchronous throw, and it is left to whoever called the handler.
 */
const fail = async () => {
  await delay(800);
  throw new Error('A failure to look at');
};
/**
 * Returns no promise, so there is nothing to wait for. It is for buttons whose look alone matters,
 * and it keeps them enabled where a missing handler would not.
 */
const nothing = () => {};

/**
 * Apart from the expanded state, nothing here changes between renders. The two pop buttons and the
 * return button get no handler from this section, so what a press does is up to them.
 */
export function Section() {
  // Shared by both "see more" buttons, left and right: a tap on either turns both, which shows the
  // two icon positions in the same state.
  const [isExpanded, setExpanded] = useState(false);
  return (
    <>
      <Specimen name="AppElevatedButton">
        <AppElevatedButton text="Create" onPressed={work} />
        <AppElevatedButton text="Gradient" isGradient onPressed={work} />
        <AppElevatedButton text="With icon" icon={<PlusIcon weight="bold" />} onPressed={work} />
        <AppElevatedButton text="Fails" onPressed={fail} />
        <AppElevatedButton text="Disabled" />
        <AppElevatedButton text="First letter" firstLetterFontSize={s(22)} onPressed={work} />
        <AppElevatedButton width={160} text="A label too long for its button" onPressed={work} />
        <AppElevatedButton width="100%" text="As wide as the page" onPressed={work} />
      </Specimen>
      <Specimen name="AppOutlinedButton">
        <AppOutlinedButton text="Plain" onPressed={nothing} />
        <AppOutlinedButton text="Waits" borderColor="var(--border-neutral)" onPressed={work} />
        <AppOutlinedButton text="Icon after" icon={<PlusIcon />} onPressed={nothing} />
        <AppOutlinedButton
          text="Icon first"
          icon={<PlusIcon />}
          isIconLeading
          onPressed={nothing}
        />
        <AppOutlinedButton text="Disabled" />
      </Specimen>
      <Specimen name="AsyncTextButton, AppIconButton">
        <AsyncTextButton child="Text button" onPressed={work} />
        <AppIconButton label="Delete" icon={<TrashIcon />} onPressed={work} />
        <AppIconButton label="Delete" icon={<TrashIcon />} />
      </Specimen>
      <Specimen name="Round buttons">
        <AppCircularButton
          label="Birthday"
          diameter={s(40)}
          backgroundColor="var(--surface-primary)"
          onPressed={nothing}
        />
        <AppCircleIconButton label="Add" icon={<PlusIcon />} iconSize={s(20)} onPressed={nothing} />
        <CircularDownloadButton onPressed={nothing} />
        <AppTextClearButton onClear={nothing} />
        <AppTextCopyButton onPressed={nothing} />
        <FeatureGuideButton size={s(18)} onTap={nothing} />
      </Specimen>
      <Specimen name="AppSeeMoreButton">
        {(['left', 'right'] as const).map((iconPosition) => (
          <AppSeeMoreButton
            key={iconPosition}
            iconPosition={iconPosition}
            isExpanded={isExpanded}
            onTap={() => setExpanded(!isExpanded)}
          />
        ))}
      </Specimen>
      <Specimen name="AppPopButton, PopButton, ReturnButton">
        <AppPopButton />
        <PopButton />
        <ReturnButton
          colorDesign={{ iconColor: '#ffffff', backgroundColor: 'var(--gray-alpha-60)' }}
        />
      </Specimen>
    </>
  );
}
