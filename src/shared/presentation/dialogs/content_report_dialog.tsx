import { useBuildContext } from '@/router';
import {
  type ContentReport,
  mayReportToday,
  reportLimit,
  sendReport,
} from '@/shared/data/content_report';
import { useL10n } from '@/shared/l10n/use_l10n';
import { stateProvider } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { AppTextFormField } from '../fields/app_text_form_field';
import { showToast } from '../toasts/show_toast';
import { AppTwoChoiceDialog } from './app_two_choice_dialog';

type Props = Omit<ContentReport, 'reason'>;

/** Kept when the dialog is closed without sending, so that nobody has to write it twice. */
const reportReasonProvider = stateProvider(() => '', {
  name: 'reportReasonProvider',
  keepAlive: true,
});

/** Reports a person, a post or a comment to the service's moderators. */
export function ContentReportDialog(props: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const dialog = useBuildContext();
  const reason = useWatch(reportReasonProvider);
  const titles = {
    user: l10n.sensitiveReasonUser,
    post: l10n.sensitiveReasonPost,
    comment: l10n.sensitiveReasonComment,
  };

  const send = async () => {
    if (!(await mayReportToday(ref))) {
      const message = l10n.limitPosting(String(reportLimit));
      showToast(dialog, ref, message, { type: 'warning' });
      return;
    }
    await sendReport(ref, { ...props, reason });
    showToast(dialog, ref, l10n.feedbackSubmitted);
    ref.notifier(reportReasonProvider).update((typed) => (typed === reason ? '' : typed));
    dialog.close();
  };

  return (
    <AppTwoChoiceDialog
      title={titles[props.type]}
      content={
        <AppTextFormField
          value={reason}
          onChanged={(text) => ref.notifier(reportReasonProvider).set(text)}
          hintText=""
          label={titles[props.type]}
          maxLength={500}
          minLines={5}
          maxLines={5}
        />
      }
      onConfirm={send}
    />
  );
}
