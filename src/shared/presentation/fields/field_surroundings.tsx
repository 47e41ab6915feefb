import type { MouseEvent, ReactNode } from 'react';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';

const controls = 'button, input, textarea, select, label, [role="option"]';

/** Closes the keyboard on a tap outside its controls, which not every browser does by itself. */
export function FieldSurroundings({ children }: { readonly children: ReactNode }) {
  const onClick = ({ target }: MouseEvent) => {
    if ((target as Element).closest(controls) === null) leaveTextField();
  };
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a key press has nothing to put away
    // biome-ignore lint/a11y/noStaticElementInteractions: a tap beside the fields leaves them
    <div style={{ display: 'contents' }} onClick={onClick}>
      {children}
    </div>
  );
}
