import type { Length } from '@/shared/themes/scale';

/** The star beside the name of a field that must be filled in. */
export function AppRequiredIcon({ size }: { readonly size: Length }) {
  return <span style={{ color: 'var(--red)', fontSize: size }}>*</span>;
}
