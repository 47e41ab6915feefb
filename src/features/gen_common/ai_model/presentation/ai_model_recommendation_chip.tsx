/*
 * Labels a model as recommended or not recommended, in a style for each.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import type { AiModelRecommendationLevel } from '../domain/ai_model';
import styles from './ai_model_recommendation_chip.module.css';

export function AiModelRecommendationChip(props: { readonly level: AiModelRecommendationLevel }) {
  const l10n = useL10n();
  switch (props.level) {
    case 'recommend':
      return <span className={styles.recommended}>{l10n.aiModelRecommend}</span>;
    case 'neutral':
      // Neutral is the case without a chip, so the model's name stands alone.
      return null;
    case 'notRecommend':
      return <span className={styles.old}>{l10n.aiModelNotRecommend}</span>;
  }
}
