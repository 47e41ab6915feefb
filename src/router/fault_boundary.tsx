import { Component, type ReactNode } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { type BuildContext, CurrentContext } from './build_context';
import { NoticePage } from './notice_page';
import { WaitingPage } from './waiting_page';

interface Props {
  /** Loads the code of the children again. */
  readonly load?: () => Promise<void>;
  readonly children: ReactNode;
}

/** Contains an error in one page or dialog, so that the rest of the client goes on. */
export class FaultBoundary extends Component<Props> {
  static override contextType = CurrentContext;
  declare readonly context: BuildContext;
  override state = { hasFailed: false, losesForms: false };
  /** Whether the last reload found the code: after another failure, the next would not help. */
  #hadCode = false;

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  /**
   * Renders only this page or dialog anew. If that doesn't help, the whole client may have to reload.
   */
  readonly #reload = async () => {
    const isLoaded = await (this.props.load?.() ?? Promise.resolve()).then(
      () => true,
      () => false,
    );
    const isStuck = !isLoaded || this.#hadCode;
    this.#hadCode = isLoaded;
    const isWarned = this.state.losesForms;
    let losesForms = false;
    const warn = () => {
      losesForms = true;
      return isWarned;
    };
    const isLeaving = isStuck && (await this.context.router.app.reload(warn));
    if (!isLeaving) this.setState({ hasFailed: !isLoaded, losesForms });
  };

  override render() {
    const { hasFailed, losesForms } = this.state;
    if (!hasFailed) return this.props.children;
    return <FaultNotice losesForms={losesForms} onReload={this.#reload} />;
  }
}

interface NoticeProps {
  /** Whether the next reload would discard what was written elsewhere. */
  readonly losesForms: boolean;
  readonly onReload: () => Promise<void>;
}

function FaultNotice({ losesForms, onReload }: NoticeProps) {
  const l10n = useL10n();
  const { isBusy, run } = useBusyAction(onReload);
  if (isBusy) return <WaitingPage />;
  return (
    <NoticePage>
      <p role="alert">{losesForms ? l10n.editResetAlert : l10n.error}</p>
      <button type="button" onClick={run}>
        {l10n.reload}
      </button>
    </NoticePage>
  );
}
