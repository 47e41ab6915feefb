import { type KeyboardEvent, type ReactNode, useRef } from 'react';
import { useBuildContext } from '@/router';
import type { Action } from '../buttons/use_busy_action';
import { useFailureReport } from '../use_failure_report';
import styles from './context_menu_sheet.module.css';

export interface ContextMenuAction {
  readonly label: string;
  readonly icon?: ReactNode;
  /** The menu closes when the action has finished. */
  readonly onPress: Action;
  readonly isDestructive?: boolean;
}

interface Props {
  readonly actions: readonly ContextMenuAction[];
  readonly onDone: () => void;
}

const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };

export function ContextMenuSheet({ actions, onDone }: Props) {
  const context = useBuildContext();
  const report = useFailureReport();
  const isChosen = useRef(false);
  const run = async (action: ContextMenuAction) => {
    if (isChosen.current) return;
    isChosen.current = true;
    try {
      await action.onPress();
    } catch (error) {
      report(error);
    }
    if (context.mounted) onDone();
  };
  const onKeyDown = (event: KeyboardEvent<HTMLDivElement>) => {
    const step = steps[event.key];
    if (step === undefined) return;
    const items = [...event.currentTarget.querySelectorAll('button')];
    const focused = items.indexOf(document.activeElement as HTMLButtonElement);
    items[(focused + step + items.length) % items.length]?.focus();
    event.preventDefault();
  };
  return (
    <div role="menu" className={styles.sheet} onKeyDown={onKeyDown}>
      {actions.map((action, index) => (
        <button
          key={action.label}
          type="button"
          role="menuitem"
          autoFocus={index === 0}
          className={`${styles.action} ${action.isDestructive ? styles.destructive : ''}`}
          onClick={() => run(action)}
        >
          {action.label}
          {action.icon}
        </button>
      ))}
    </div>
  );
}
