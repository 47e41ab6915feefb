import { Component, type ReactNode } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { NoticePage } from './notice_page';

/** Keeps a fault in one page or dialog from taking the whole client along. */
export class FaultBoundary extends Component<{ readonly children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? <FaultNotice /> : this.props.children;
  }
}

/** Starting anew also helps where a newer release has taken the place of the code that is missing. */
function FaultNotice() {
  const l10n = useL10n();
  return (
    <NoticePage>
      <p role="alert">{l10n.error}</p>
      <button type="button" onClick={() => location.reload()}>
        {l10n.reload}
      </button>
    </NoticePage>
  );
}
