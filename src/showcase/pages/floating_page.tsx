/*
 * Shows a numbered page with a drawn picture and lets the user move it into a small window and
 * back out of the stack. The same component serves both places and only changes a sentence.
 */
import { useBuildContext } from '@/router';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { useIsInPIPView } from '@/shared/presentation/pip/pip_state';
import { showPIPRoute } from '@/shared/presentation/pip/show_pip_route';
import { useProviderRef } from '@/state/react';
import { drawnPicture } from '../drawn_pictures';
import { showcaseRoute } from '../showcase_route';
import styles from './floating_page.module.css';

export interface FloatingPageArgs {
  readonly number: number;
}

/** A page that can be made small. */
export function FloatingPage({ number }: FloatingPageArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  // Tells the two places apart, for the sentence under the picture.
  const isInWindow = useIsInPIPView();
  // Carries the same number, so the small window shows the same picture as this page.
  const route = showcaseRoute('FloatingPage', { number });
  return (
    <div className={styles.page}>
      <h2>Page {number}</h2>
      <img src={drawnPicture(number).address} alt="" />
      <p>{isInWindow ? 'It lives in the window.' : 'It lives among the pages.'}</p>
      <AppElevatedButton
        text="Make it small"
        onPressed={() => showPIPRoute(context, ref, route, `page-${number}`)}
      />
      <AppElevatedButton text="Back" onPressed={() => context.router.back()} />
    </div>
  );
}
