import { useWatch } from '@/state/react';
import { restrictReasonsProvider } from '../../state/restrict_reasons';

interface Props {
  readonly label: string;
  readonly cause: number | undefined;
}

/** Why an account is restricted; only the label if the service has no text for it. */
export function RestrictionReason({ label, cause }: Props) {
  const reasons = useWatch(restrictReasonsProvider);
  return (
    <p>
      {label}: {reasons?.get(String(cause))}
    </p>
  );
}
