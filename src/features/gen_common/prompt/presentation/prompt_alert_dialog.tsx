import { WarningIcon } from '@phosphor-icons/react/dist/csr/Warning';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import styles from './prompt_alert_dialog.module.css';

/**
 * Shows the parts of a prompt that may spoil the picture. Resolves with true if the user goes on with
 * it, and doesn't correct it first.
 */
export async function confirmPrompt(
  context: BuildContext,
  flaggedParts: readonly string[],
): Promise<boolean> {
  const dialog = showAppDialog<boolean>(context, () => (
    <PromptAlertDialog flaggedParts={flaggedParts} />
  ));
  return (await dialog.closed) === true;
}

function PromptAlertDialog({ flaggedParts }: { readonly flaggedParts: readonly string[] }) {
  const l10n = useL10n();
  const dialog = useBuildContext();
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
      confirmText={l10n.continueWithThisPrompt}
      confirmColor="var(--orange)"
      onConfirm={() => dialog.close(true)}
    />
  );
}
