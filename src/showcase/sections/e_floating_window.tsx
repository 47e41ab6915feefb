import { useState } from 'react';
import { useBuildContext } from '@/router';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppOverlayManager } from '@/shared/presentation/pip/app_overlay_manager';
import { showcaseRoute } from '../showcase_route';
import { Specimen } from '../specimen';
import styles from './e_floating_window.module.css';

export const title = 'Floating window';

export function Section() {
  const context = useBuildContext();
  const [overlay] = useState(() => new AppOverlayManager());
  const showLayer = () =>
    overlay.showOverlay(context, () => (
      <div className={styles.layer}>
        <AppElevatedButton text="Close" onPressed={() => overlay.hideOverlay()} />
      </div>
    ));
  return (
    <>
      <Specimen name="Pages that can be made small">
        {[1, 2].map((number) => (
          <AppOutlinedButton
            key={number}
            text={`Page ${number}`}
            onPressed={() => void context.router.push(showcaseRoute('FloatingPage', { number }))}
          />
        ))}
        <AppOutlinedButton
          text="5,000 pictures"
          onPressed={() => void context.router.push(showcaseRoute('MasonryPage'))}
        />
      </Specimen>
      <Specimen name="AppOverlayManager">
        <AppOutlinedButton text="One layer at a time" onPressed={showLayer} />
      </Specimen>
    </>
  );
}
