import { useMemo } from 'react';
import { encode } from 'uqr';
import { useL10n } from '@/shared/l10n/use_l10n';

interface Props {
  readonly username: string;
  readonly className: string | undefined;
}

/** The QR code that opens somebody's page in the client. */
export function ProfileQrCode({ username, className }: Props) {
  const l10n = useL10n();
  const source = useMemo(() => drawCode(`tarnvik://${encodeURIComponent(username)}/`), [username]);
  return <img className={className} src={source} alt={l10n.qrCode} />;
}

/**
 * A picture with its own background: some browsers darken everything that a page draws, and readers
 * expect a dark code on a light background.
 */
function drawCode(text: string): string {
  const { size, data } = encode(text, { ecc: 'M', border: 3 });
  const squares = data.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
  );
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">
    <path d="M0 0h${size}v${size}H0z" fill="#ffffffe6"/>
    <path d="${squares.join('')}" shape-rendering="crispEdges"/>
  </svg>`;
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}
