import { useMemo } from 'react';
import { encode } from 'uqr';
import { useL10n } from '@/shared/l10n/use_l10n';

interface Props {
  readonly username: string;
  /** Must set a size and a light background. */
  readonly className: string | undefined;
}

/** The QR code that opens somebody's page in the client. */
export function ProfileQrCode({ username, className }: Props) {
  const l10n = useL10n();
  const { size, path } = useMemo(
    () => drawCode(`tarnvik://${encodeURIComponent(username)}/`),
    [username],
  );
  return (
    <svg className={className} viewBox={`0 0 ${size} ${size}`} role="img" aria-label={l10n.qrCode}>
      <path d={path} fill="#000000" shapeRendering="crispEdges" />
    </svg>
  );
}

function drawCode(text: string) {
  const { size, data } = encode(text, { ecc: 'M', border: 3 });
  const squares = data.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
  );
  return { size, path: squares.join('') };
}
