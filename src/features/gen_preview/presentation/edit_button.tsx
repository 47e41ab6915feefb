/*
 * Shows a full-width button that opens the edit screen for a generated picture. The whole picture
 * object travels with the route, not just its URL.
 */
import { PencilSimpleIcon } from '@phosphor-icons/react/dist/csr/PencilSimple';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { EditRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';

export function EditButton({ picture }: { readonly picture: GeneratedImage }) {
  const l10n = useL10n();
  const context = useBuildContext();
  // Gives the haptic feedback before the navigation. The result of `push` is dropped, so nothing
  // here waits for the edit screen.
  const edit = () => {
    hapticImpact('medium');
    void context.push(EditRoute({ dto: picture }));
  };
  return (
    <AppOutlinedButton
      text={l10n.edit}
      icon={<PencilSimpleIcon size={18} weight="bold" />}
      isIconLeading={true}
      width="100%"
      height={s(48)}
      onPressed={edit}
    />
  );
}
