/*
 * Explains chatting in two illustrated steps and ends with a button that opens the start of a new
 * chat. The pictures depend on the chosen theme and on the language, while the texts come from the
 * translations. The room list shows this in place of its rows when the loaded list is empty.
 */
import { CactusIcon } from '@phosphor-icons/react/dist/csr/Cactus';
import { StrategyIcon } from '@phosphor-icons/react/dist/csr/Strategy';
import type { ReactNode } from 'react';
import { assets, inLanguage } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { ChatStartRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { s } from '@/shared/themes/scale';
import { themeChoiceProvider } from '@/shared/themes/theme_choice';
import { useWatch } from '@/state/react';
import styles from './chat_guide.module.css';

/** The chat tab of somebody without a room. */
export function ChatGuide() {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const pictures = assets.onboarding.chat;
  // The theme choice is the key, so each choice needs its own entry with a `setting` and a
  // `tuning` picture. `chatAvatarIcon` lies beside these entries and is the same for all themes.
  const { setting, tuning } = pictures[useWatch(themeChoiceProvider)];
  return (
    <div className={styles.guide}>
      <h2 className={styles.title}>{l10n.enjoyHowToChat}</h2>
      <Step icon={<StrategyIcon weight="bold" />} text={l10n.createCharacterSettings} />
      <div className={styles.pair}>
        <img className={styles.setting} src={inLanguage(setting, l10n.localeName)} alt="" />
        <img className={styles.avatar} src={pictures.chatAvatarIcon} alt="" />
      </div>
      <Step icon={<CactusIcon weight="bold" />} text={l10n.developCharacterThroughChatting} />
      <img className={styles.tuning} src={inLanguage(tuning, l10n.localeName)} alt="" />
      <div className={styles.start}>
        <AppElevatedButton
          width="100%"
          height={s(48)}
          text={l10n.letsChatStart}
          onPressed={() => void router.push(ChatStartRoute)}
        />
      </div>
    </div>
  );
}

/**
 * The pictures have an empty `alt`, so a screen reader depends on this text to convey the step.
 */
function Step({ icon, text }: { readonly icon: ReactNode; readonly text: string }) {
  return (
    <p className={styles.step}>
      <span className={styles.badge}>{icon}</span>
      {text}
    </p>
  );
}
