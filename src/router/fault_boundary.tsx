import { Component, type ReactNode } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { NoticePage } from './notice_page';

/** Contains an error in one page or dialog, so that the rest of the client goes on. */
export class FaultBoundary extends Component<{ readonly children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? <FaultNotice /> : this.props.children;
  }
}

/** A reload also helps when a new release has replaced the code that failed to load. */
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
