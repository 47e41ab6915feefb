import { type ReactNode, useEffect, useRef } from 'react';
import { type ModalHandle, type OverlayHandle, useBuildContext } from '@/router';
import styles from './app_cupertino_context_menu.module.css';
import { ContextMenuPage } from './context_menu_page';
import type { ContextMenuAction } from './context_menu_sheet';
import { LiftedTile } from './lifted_tile';
import { usePress } from './use_press';

interface Props {
  /** The tile's name for screen readers. */
  readonly label: string;
  readonly onTap: () => void;
  readonly actions: readonly ContextMenuAction[];
  /** Renders the tile, both in its place and as the preview above the open menu. */
  readonly children: (isOpen: boolean) => ReactNode;
}

/**
 * A tile that lifts during a long press and then opens a menu. The right mouse button and the
 * keyboard's menu key open it at once.
 */
export function AppCupertinoContextMenu({ label, onTap, actions, children }: Props) {
  const context = useBuildContext();
  const tile = useRef<HTMLDivElement>(null);
  const lift = useRef<OverlayHandle>(undefined);
  const menu = useRef<ModalHandle<void>>(undefined);

  useEffect(() => () => lift.current?.close(), []);
  const hide = (isHidden: boolean) => {
    if (tile.current !== null) tile.current.style.visibility = isHidden ? 'hidden' : '';
  };
  const putDown = () => {
    lift.current?.close();
    lift.current = undefined;
    if (menu.current === undefined) hide(false);
  };
  const open = async () => {
    if (menu.current !== undefined) return;
    const home = () => tile.current?.getBoundingClientRect();
    menu.current = context.showModal<void>(
      () => (
        <ContextMenuPage
          home={home}
          wasLifted={lift.current !== undefined}
          actions={actions}
          onTap={onTap}
          onShown={putDown}
        >
          {children(true)}
        </ContextMenuPage>
      ),
      { placement: 'fill', barrierColor: 'transparent', label, appearsAtOnce: true },
    );
    hide(true);
    await menu.current.closed;
    menu.current = undefined;
    hide(false);
  };
  const press = usePress({
    onLift: (movement) => {
      const place = tile.current!.getBoundingClientRect();
      hide(true);
      lift.current = context.overlay.insert(() => (
        <LiftedTile place={place} movement={movement}>
          {children(false)}
        </LiftedTile>
      ));
    },
    onPutDown: putDown,
    onOpen: open,
  });

  return (
    <div className={styles.menu}>
      <button
        type="button"
        className={styles.press}
        aria-label={label}
        aria-haspopup="menu"
        {...press}
        onClick={onTap}
      />
      <div ref={tile} className={styles.tile}>
        {children(false)}
      </div>
    </div>
  );
}
