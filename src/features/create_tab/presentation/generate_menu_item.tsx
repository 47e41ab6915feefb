import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import type { ReactNode, Ref } from 'react';
import styles from './generate_menu_item.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly label: string;
  readonly onTap: () => void;
  /** A way that stands alone has the room to show what it is for. */
  readonly introduction?: { readonly picture: string; readonly text: string };
  readonly ref?: Ref<HTMLButtonElement>;
}

/** One way to make a picture. */
export function GenerateMenuItem({ icon, label, onTap, introduction, ref }: Props) {
  const name = (
    <>
      <span className={styles.icon}>{icon}</span>
      <span className={styles.label}>{label}</span>
    </>
  );
  if (introduction === undefined) {
    return (
      <button ref={ref} type="button" className={styles.tile} onClick={onTap}>
        {name}
      </button>
    );
  }
  return (
    <button ref={ref} type="button" className={styles.large} onClick={onTap}>
      <img className={styles.picture} src={introduction.picture} alt="" />
      <span className={styles.name}>
        {name}
        <span className={styles.text}>{introduction.text}</span>
        <CaretRightIcon className={styles.caret} weight="bold" />
      </span>
    </button>
  );
}
