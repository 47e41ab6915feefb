import { createContext, type ReactNode, useContext, useState } from 'react';
import type { BuildContext, ModalHandle } from '@/router';
import { Sheet } from './show_app_bottom_sheet';
import styles from './show_app_content_bottom_sheet.module.css';

/** How much of the screen's height the sheet takes. */
const restingFactor = 0.74;
const raisedFactor = 0.9;

const SetHeightFactor = createContext<(factor: number) => void>(() => {});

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

/** Lets the content raise its sheet while the user types. */
export function useSheetHeight() {
  const setFactor = useContext(SetHeightFactor);
  return { raise: () => setFactor(raisedFactor), lower: () => setFactor(restingFactor) };
}

function ContentSheet(props: { readonly screenHeight: number; readonly children: ReactNode }) {
  const [factor, setFactor] = useState(restingFactor);
  return (
    <Sheet className={styles.sheet} style={{ height: props.screenHeight * factor }}>
      <SetHeightFactor value={setFactor}>{props.children}</SetHeightFactor>
    </Sheet>
  );
}
