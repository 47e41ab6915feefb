import { WarningIcon } from '@phosphor-icons/react/dist/csr/Warning';
import { useRef } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import styles from './prompt_alert_dialog.module.css';

interface Props {
  readonly flaggedParts: readonly string[];
  readonly onContinue: () => Promise<unknown>;
}

/** Shows the parts of a prompt that may spoil the picture. The user corrects them or continues. */
export function showPromptAlertDialog(
  context: BuildContext,
  flaggedParts: readonly string[],
  onContinue: () => Promise<unknown>,
): void {
  showAppDialog(context, () => (
    <PromptAlertDialog flaggedParts={flaggedParts} onContinue={onContinue} />
  ));
}

function PromptAlertDialog({ flaggedParts, onContinue }: Props) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  const isBusy = useRef(false);
  const goOn = async () => {
    isBusy.current = true;
    try {
      await onContinue();
    } finally {
      dialog.close();
    }
  };
  return (
    <AppTwoChoiceDialog
      title={l10n.promptAlertTitle}
      icon={<WarningIcon weight="fill" />}
      iconColor="var(--orange)"
      content={
        <div className={styles.body}>
          <p>{l10n.promptAlertContent1}</p>
          <ul>
            {flaggedParts.map((part, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same part may be listed twice
              <li key={index}>
                ・<strong className={styles.part}>{part}</strong>
              </li>
            ))}
          </ul>
          <p>{l10n.promptAlertContent2}</p>
        </div>
      }
      cancelText={l10n.modify}
      onCancel={() => {
        if (!isBusy.current) dialog.close();
      }}
      confirmText={l10n.continueWithThisPrompt}
      confirmColor="var(--orange)"
      onConfirm={goOn}
    />
  );
}
