import { useWatch } from '@/state/react';
import { restrictReasonsProvider } from '../../state/restrict_reasons';

interface Props {
  readonly label: string;
  readonly cause: number | undefined;
}

/** Why an account is restricted; the label alone where the service has no words for it. */
export function RestrictionReason({ label, cause }: Props) {
  const reasons = useWatch(restrictReasonsProvider);
  return (
    <p>
      {label}: {reasons?.get(String(cause))}
    </p>
  );
}
