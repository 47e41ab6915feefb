import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';

interface Props {
  readonly text: string;
  readonly onPressed: () => void;
}

/** A button in a profile's header, with the shape of the follow button. */
export function ProfileButton(props: Props) {
  return (
    <AppOutlinedButton
      {...props}
      width="100%"
      height={s(40)}
      foregroundColor="var(--text-high-emphasis)"
      borderColor="var(--icons-disabled)"
      backgroundColor="transparent"
    />
  );
}
