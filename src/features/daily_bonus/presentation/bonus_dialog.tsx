import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { Confetti } from '@/shared/presentation/layout/confetti';
import { s } from '@/shared/themes/scale';
import styles from './bonus_dialog.module.css';

interface Gift {
  readonly label: string;
  readonly picture: ReactNode;
  readonly count: number;
}

interface Props {
  readonly title: string;
  readonly stamps: ReactNode;
  readonly gifts: readonly Gift[];
  readonly notes: readonly string[];
  /** The button's colour; the brand colour by default. */
  readonly color?: string;
  /** Called when the gifts were taken and the dialog is closed. */
  readonly onTaken?: () => void;
}

/** The bonus of a day: a stamp, and the gifts that come with it. */
export function BonusDialog({ title, stamps, gifts, notes, color, onTaken }: Props) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  const take = () => {
    dialog.close();
    onTaken?.();
  };
  return (
    <>
      <AppDialog title={<Lines text={title} />} className={styles.dialog}>
        <div className={styles.content}>
          {stamps}
          <ul className={styles.gifts}>
            {gifts.map(({ label, picture, count }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two gifts can have one name
              <li key={index} className={styles.gift}>
                <span className={styles.label}>{label}：</span>
                {picture}
                {count}
              </li>
            ))}
          </ul>
          {notes.map((note) => (
            <p key={note}>{note}</p>
          ))}
        </div>
        <AppElevatedButton
          text={l10n.get}
          width="100%"
          height={s(40)}
          isGradient={color === undefined}
          {...(color && { color })}
          onPressed={take}
        />
      </AppDialog>
      <Confetti />
    </>
  );
}

/** Each line is its own block: `text-wrap: balance` ignores text with forced line breaks. */
function Lines({ text }: { readonly text: string }) {
  return text.split('\n').map((line) => (
    <span key={line} className={styles.line}>
      {line}
    </span>
  ));
}
