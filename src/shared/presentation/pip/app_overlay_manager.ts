import type { ReactNode } from 'react';
import type { BuildContext, OverlayHandle } from '@/router';

/** Shows one floating layer at a time above the pages. */
export class AppOverlayManager {
  #shown: OverlayHandle | undefined;

  showOverlay(context: BuildContext, render: () => ReactNode): void {
    this.#shown ??= context.overlay.insert(render);
  }

  hideOverlay(): void {
    this.#shown?.close();
    this.#shown = undefined;
  }
}
