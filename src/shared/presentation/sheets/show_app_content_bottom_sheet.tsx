import { createContext, type ReactNode, useContext, useState } from 'react';
import type { BuildContext, ModalHandle } from '@/router';
import { Sheet } from './show_app_bottom_sheet';
import styles from './show_app_content_bottom_sheet.module.css';

/** The sheet's height as a share of the screen's. */
const restingFactor = 0.74;
const raisedFactor = 0.9;

const SetHeightFactor = createContext<(factor: number) => void>(() => {});

/** Opens a whole view in a sheet, such as the comments of a post. */
export function showAppContentBottomSheet(
  context: BuildContext,
  label: string,
  builder: () => ReactNode,
): ModalHandle<unknown> {
  const screenHeight = context.size.height;
  return context.showModal(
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
  // A keyboard that shrinks the window doesn't lower the sheet, a turn of the phone raises it.
  const height = `max(${props.screenHeight * factor}px, ${factor * 100}%)`;
  return (
    <Sheet className={styles.sheet} style={{ height }}>
      <SetHeightFactor value={setFactor}>{props.children}</SetHeightFactor>
    </Sheet>
  );
}
