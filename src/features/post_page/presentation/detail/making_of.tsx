/*
 * Picks one of three views of how a post's picture was made: from another picture, from a theme,
 * or from a prompt. The first two lead on to generating: one opens the generate settings for i2i,
 * the other opens the theme's generate page. The prompt view is left to PromptBlock.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { PaletteIcon } from '@phosphor-icons/react/dist/csr/Palette';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { loadThemeGeneratePage } from '@/features/gen_theme/presentation/open_theme';
import type { Post } from '@/features/post/domain/post';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { ThemeDetailRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { s } from '@/shared/themes/scale';
import { l10nText } from '@/shared/utils/bilingual_text';
import { useProviderRef } from '@/state/react';
import { DetailSection } from './detail_section';
import styles from './making_of.module.css';
import { PromptBlock } from './prompt_block';

/** Shows how the picture was made, with a button to make one the same way. */
export function MakingOf({ post }: { readonly post: Post }) {
  // Checked first, so a post made from a picture shows this row even if it also has a theme name
  // or a prompt.
  if (post.isI2i) return <FromImage />;
  // Only undefined leads to the prompt. An empty theme name still goes to FromTheme, which then
  // shows its heading without a button.
  if (post.themeName === undefined) return <PromptBlock post={post} />;
  return <FromTheme themeName={post.themeName} themeId={post.themeId} />;
}

function FromImage() {
  const l10n = useL10n();
  const ref = useProviderRef();
  const context = useBuildContext();
  const open = () => {
    hapticImpact('medium');
    void startGenerateSettings(context, ref, 'i2i');
  };
  return (
    <button type="button" className={styles.fromImage} onClick={open}>
      <ImageIcon className={styles.icon} />
      <span className={styles.name}>{l10n.i2i}</span>
      <CaretRightIcon weight="bold" />
    </button>
  );
}

/**
 * The id and the name can be missing independently. With both, the name links to the theme's page;
 * with a name but no id, it is plain text, yet the create button remains.
 */
function FromTheme(props: { readonly themeName: string; readonly themeId: string | undefined }) {
  const { themeName, themeId } = props;
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // The stored name goes through l10nText for the current language, and the checks below use that
  // result, not the raw themeName. An empty result removes both the link and the button.
  const name = l10nText({ l10n }, themeName);
  return (
    <DetailSection title={l10n.theme}>
      <div className={styles.row}>
        <PaletteIcon className={styles.icon} />
        {themeId && name ? (
          <button
            type="button"
            className={styles.name}
            onClick={() => void context.push(ThemeDetailRoute({ themeId }))}
          >
            {name}
          </button>
        ) : (
          <span className={styles.name}>{name}</span>
        )}
        {name !== '' && (
          <AppElevatedButton
            text={l10n.createFromTheme}
            height={s(34)}
            fontSize={s(12)}
            holds={false}
            onPressed={() => loadThemeGeneratePage(context, ref, themeId ?? '')}
          />
        )}
      </div>
    </DetailSection>
  );
}
