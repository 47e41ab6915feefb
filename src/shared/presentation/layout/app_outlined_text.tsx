import styles from './app_outlined_text.module.css';

interface Props {
  readonly text: string;
  readonly textAlign?: 'start' | 'center' | 'end';
}

/** A white title with a dark outline, readable on any picture. */
export function AppOutlinedText({ text, textAlign }: Props) {
  return (
    <p className={styles.text} style={{ textAlign }}>
      {text}
    </p>
  );
}
