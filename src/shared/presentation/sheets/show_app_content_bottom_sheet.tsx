import type { ReactNode } from 'react';
import type { BuildContext, ModalHandle } from '@/router';
import { stateProvider } from '@/state';
import { useWatch } from '@/state/react';
import { Sheet } from './show_app_bottom_sheet';
import styles from './show_app_content_bottom_sheet.module.css';

/** How much of the screen's height the sheet takes. Its content raises it while the user types. */
export const bottomSheetHeightFactorProvider = stateProvider(() => 0.74, {
  name: 'bottomSheetHeightFactorProvider',
  keepAlive: true,
});

/** Shows a whole view, such as a post's comments, in a sheet. */
export function showAppContentBottomSheet(
  context: BuildContext,
  label: string,
  builder: () => ReactNode,
): ModalHandle<unknown> {
  const screenHeight = context.size.height;
  return context.overlay.showModal(
    () => <ContentSheet screenHeight={screenHeight}>{builder()}</ContentSheet>,
    { placement: 'bottom', label },
  );
}

function ContentSheet(props: { readonly screenHeight: number; readonly children: ReactNode }) {
  const factor = useWatch(bottomSheetHeightFactorProvider);
  return (
    <Sheet className={styles.sheet} style={{ height: props.screenHeight * factor }}>
      {props.children}
    </Sheet>
  );
}
