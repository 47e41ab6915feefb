/*
 * Shows one model as a button with a check mark, picture, name, chip and description. The tile
 * keeps no state of its own: a tap writes the model's id to the shared provider, and the check
 * mark follows from watching that provider.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { CircleIcon } from '@phosphor-icons/react/dist/csr/Circle';
import { hapticSelection } from '@/platform/haptics';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { aiModelDescription, aiModelName } from '../../state/ai_model_name';
import { selectedModelIdProvider } from '../../state/selected_model_id';
import type { AiModel } from '../domain/ai_model';
import styles from './ai_model_check_list_tile.module.css';
import { AiModelRecommendationChip } from './ai_model_recommendation_chip';

/** A model with an example picture. A tap selects it for all kinds of pictures. */
export function AiModelCheckListTile({ model }: { readonly model: AiModel }) {
  const { id, name, explanatoryImage, recommendationLevel } = model;
  const ref = useProviderRef();
  // Watches a yes or no instead of the id: when the selection moves from 2 to 3, the tile of model
  // 5 still gets false.
  const isSelected = useWatch(selectedModelIdProvider, (selectedId) => selectedId === id);
  const select = () => {
    hapticSelection();
    // Not awaited, as nothing here depends on the outcome. A tap on the selected tile stores the
    // same id again and never deselects it.
    void ref.notifier(selectedModelIdProvider).setSelectedModelId(id);
  };
  return (
    <button type="button" className={styles.tile} aria-pressed={isSelected} onClick={select}>
      <span className={styles.mark}>
        {isSelected ? <CheckCircleIcon weight="fill" /> : <CircleIcon />}
      </span>
      <span className={styles.picture}>
        <FitNetworkImage url={explanatoryImage} size={s(80)} />
      </span>
      <span className={styles.texts}>
        <span className={styles.heading}>
          <span className={styles.name}>{aiModelName(ref, id) ?? name}</span>
          <AiModelRecommendationChip level={recommendationLevel} />
        </span>
        <span className={styles.description}>{aiModelDescription(ref, id)}</span>
      </span>
    </button>
  );
}
