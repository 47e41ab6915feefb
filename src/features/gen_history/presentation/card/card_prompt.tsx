/*
 * Shows a prompt under its label, in a paragraph that is either cut or full. The hook's
 * `paragraph` ref has to stay on the element that holds the text, because the hook gets no other
 * access to it. Its flags choose the style and whether there is a button to toggle it.
 */
import { useExpandableText } from '@/shared/hooks/use_expandable_text';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppSeeMoreButton } from '@/shared/presentation/buttons/app_see_more_button';
import styles from './generate_history_card.module.css';

/** The prompt of a picture, cut after four lines until the user expands it. */
export function CardPrompt({ text }: { readonly text: string }) {
  const l10n = useL10n();
  const { paragraph, isLong, isExpanded, toggle } = useExpandableText(text);
  return (
    <div>
      <p className={styles.label}>{l10n.reflectElements}</p>
      <p ref={paragraph} className={isExpanded ? styles.value : styles.cut}>
        {text}
      </p>
      {isLong && (
        <div className={styles.more}>
          <AppSeeMoreButton
            isExpanded={isExpanded}
            onTap={toggle}
            iconPosition="left"
            text={l10n.readMore}
          />
        </div>
      )}
    </div>
  );
}
