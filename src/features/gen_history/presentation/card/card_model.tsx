/*
 * Finds the model with the given id among the models of the picture's type and shows its display
 * name. While the list loads, the block keeps its place but stays invisible. A loaded list without
 * the id records a failure and renders nothing, and a load error without a match shows an error
 * text.
 */
import { useEffect } from 'react';
import { aiModelsProvider } from '@/features/gen_common/ai_model/state/ai_models';
import type { GenerateType } from '@/features/gen_common/domain/generate_type';
import { aiModelName } from '@/features/gen_common/state/ai_model_name';
import { useL10n } from '@/shared/l10n/use_l10n';
import { recordFailure } from '@/shared/services/record_failure';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './generate_history_card.module.css';

interface Props {
  readonly type: GenerateType;
  readonly id: number;
}

/** The model that made a picture, by its display name. */
export function CardModel({ type, id }: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const models = useWatch(aiModelsProvider(type));
  const model = models.value?.find((candidate) => candidate.id === id);
  // A model counts as missing only once there is a list to search. Without the first check, a card
  // would record a failure whenever it renders before the models arrive.
  const isMissing = models.value !== undefined && model === undefined;
  // Recording is a side effect, so it can't happen during rendering. The dependencies keep later
  // renders of the same missing id from recording it again.
  useEffect(() => {
    if (!isMissing) return;
    const error = new Error(`AiModel not found in history card. Missing aiModelId: ${id}`);
    recordFailure(ref, error);
  }, [ref, isMissing, id]);

  if (isMissing) return null;
  // An error state that still holds a list with this id falls through and shows the name.
  if (models.kind === 'error' && model === undefined) {
    return <p className={styles.value}>{l10n.errorOccurred}</p>;
  }
  return (
    // Invisible until the models are loaded, so that the card's height doesn't change.
    <div style={model ? undefined : { visibility: 'hidden' }}>
      <p className={styles.label}>{l10n.model}</p>
      <p className={styles.value}>{aiModelName(ref, id) ?? model?.name}</p>
    </div>
  );
}
