/*
 * Lists the given models under a title, in the order received. It neither filters them nor knows
 * which is selected: each tile reads and writes the shared selection itself. The ids serve as
 * keys, so they must be unique.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { SectionTitle } from '../../presentation/section_title';
import type { AiModel } from '../domain/ai_model';
import { AiModelCheckListTile } from './ai_model_check_list_tile';
import styles from './ai_model_selector.module.css';

/** Lets the user select one of a screen's models. */
export function AiModelSelector({ models }: { readonly models: readonly AiModel[] }) {
  const l10n = useL10n();
  return (
    <section>
      <SectionTitle title={l10n.labelSelectAttribute(l10n.model)} />
      <p className={styles.note}>{l10n.onlyThisStyleAvailable}</p>
      <div className={styles.tiles}>
        {models.map((model) => (
          <AiModelCheckListTile key={model.id} model={model} />
        ))}
      </div>
    </section>
  );
}
