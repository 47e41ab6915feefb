import { charactersProvider } from '@/features/character/state/characters';
import {
  hasCharacter,
  othersCharacters,
} from '@/features/character_select/domain/others_characters';
import { CharacterSelector } from '@/features/character_select/presentation/character_selector';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef, useWatch } from '@/state/react';
import type { T2iInputProvider } from '../state/t2i_input_notifier';

interface Props {
  readonly input: T2iInputProvider;
  readonly models: readonly AiModel[];
}

export function T2iTabCharacter({ input, models }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const notifier = ref.notifier(input);
  const { slots, selected } = useWatch(input, (value) => value.characters);
  const isTwoShot = useWatch(input, (value) => value.isTwoShot);
  const list = useWatch(charactersProvider);
  const [firstOwn] = list.characters;
  const withOthers = othersCharacters(slots, list.characters).length > 0;
  const { isTwoShotReleased } = ref.read(abTestConfigProvider);

  const warn = () => {
    showToast(context, ref, context.l10n.reachedSelectLimit, { type: 'warning' });
  };
  // Somebody else's character stays: a tap replaces the user's own.
  const replaceCharacter =
    withOthers && slots?.length === 2
      ? selected.find((character) => hasCharacter(list.characters, character))
      : undefined;
  return (
    <CharacterSelector
      models={models}
      selectedCharacters={slots}
      isTwoShot={isTwoShot}
      showsTwoShot={isTwoShotReleased && !withOthers}
      showsUseCharacter={!withOthers}
      onCharacterTapped={(character) =>
        notifier.onCharacterSelected(character, { onMaxSelected: warn, replaceCharacter })
      }
      onTwoShotChanged={(next) => notifier.onIsTwoShotUpdated(next, firstOwn)}
      onUseCharacterChanged={(next, first) => notifier.onUseCharacterButtonTapped(next, first)}
    />
  );
}
