/*
 * Draws the header: a row with the back button, the logo or title and the diamonds, and below it a
 * strip with the level and the tickets. The numbers come from providers that the parts watch
 * themselves, so the header passes none of them down. What it does is ask for fresh values, on
 * mounting if wanted and when the strip or the help button is tapped. The tutorial hook supplies
 * two refs, which the header hands to the level and ticket parts so that they can be highlighted.
 */
import { QuestionIcon } from '@phosphor-icons/react/dist/csr/Question';
import type { ReactNode, RefObject } from 'react';
import { countText } from '@/features/diamond_and_ticket/presentation/balance_texts';
import { balanceRefreshProvider } from '@/features/diamond_and_ticket/state/balance_refresh';
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { getLevelCheck } from '@/features/level/state/level_state';
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { ExplainLevelRoute } from '@/router/routes';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { scrollToTop } from '@/shared/presentation/lists/scroll_to_top';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './app_header.module.css';
import { LevelPart, TicketPart } from './header_parts';
import { LevelDialog } from './level_dialog';
import { useLevelTicketTutorial } from './use_level_ticket_tutorial';

/**
 * Compared with `title` to choose between the logo button and a plain heading, so a page must pass
 * exactly this text to get the logo.
 */
const productName = 'Velmora';

interface Props {
  /** The product's name is shown as its logo, and a tap on it scrolls to the top. */
  readonly title?: string;
  readonly hasBackButton?: boolean;
  /** The element that the logo scrolls to the top. */
  readonly scroller?: RefObject<HTMLElement | null>;
  /** A button at the end of the row. */
  readonly action?: ReactNode;
  /**
   * Asks for the level once when the header mounts. A tap on the strip asks for it regardless of
   * this.
   */
  readonly shouldFetchLevel?: boolean;
  /** Whether the tutorial for new accounts highlights the level and the tickets of this header. */
  readonly hasTutorialKeys?: boolean;
}

/** The header of the main pages, with the user's balance and level. */
export function AppHeader(props: Props) {
  const { title, hasBackButton = false, scroller, shouldFetchLevel = false } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const names = useControlNames();
  // Called with false when no tutorial is wanted, rather than skipped, because hooks must run in
  // the same order on each render.
  const targets = useLevelTicketTutorial(props.hasTutorialKeys ?? false);
  // The value isn't used here; the header only subscribes to the provider while it is mounted.
  useWatch(balanceRefreshProvider);
  useOnMount(() => {
    if (shouldFetchLevel) void getLevelCheck(ref);
  });

  // The dialog opens without waiting for the level check. It watches the level and balance
  // providers itself, so newer numbers appear in it as they arrive.
  const openLevel = () => {
    void getLevelCheck(ref);
    ref.invalidate(asyncDiamondProvider);
    showAppDialog(context, () => <LevelDialog />);
  };
  // The balance is marked for reading again before the page changes; the push isn't awaited.
  const explainLevel = () => {
    ref.invalidate(asyncDiamondProvider);
    void context.push(ExplainLevelRoute);
  };
  return (
    <header className={styles.header}>
      <div className={styles.top}>
        {hasBackButton && (
          <span className={styles.back}>
            <AppPopButton />
          </span>
        )}
        {title === productName && (
          <button
            type="button"
            className={styles.logo}
            onClick={() => scrollToTop(scroller?.current)}
          >
            <img src={assets.logoRemoveBackground} alt={productName} />
          </button>
        )}
        {title && title !== productName && (
          <h1 className={styles.title}>
            <ScaleDown>{title}</ScaleDown>
          </h1>
        )}
        <Diamonds />
      </div>
      <div className={styles.strip}>
        <button type="button" className={styles.progress} onClick={openLevel}>
          <ScaleDown>
            <LevelPart ref={targets.level} />
            <TicketPart ref={targets.ticket} />
          </ScaleDown>
        </button>
        <button
          type="button"
          className={styles.help}
          aria-label={names.help}
          onClick={explainLevel}
        >
          <QuestionIcon weight="bold" />
        </button>
      </div>
      {props.action && <div className={styles.action}>{props.action}</div>}
    </header>
  );
}

/**
 * Shows both kinds of diamonds. Until a balance is known, `countText` gets undefined for each, so
 * it has to cope with a missing count.
 */
function Diamonds() {
  const l10n = useL10n();
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  return (
    <div className={styles.diamonds}>
      <span>
        <img src={assets.items.diamondBlue} alt={l10n.blueDiamond} />
        {countText(balance?.expDiamondCount)}
      </span>
      <span>
        <img src={assets.items.diamondOrange} alt={l10n.orangeDiamond} />
        {countText(balance?.superDiamondCount)}
      </span>
    </div>
  );
}
