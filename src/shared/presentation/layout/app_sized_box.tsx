import { s } from '@/shared/themes/scale';

interface Props {
  readonly width?: number;
  readonly height?: number;
}

/** An empty space that scales with the screen. */
export function AppSizedBox({ width, height }: Props) {
  return (
    <div
      style={{
        flex: 'none',
        width: width === undefined ? undefined : s(width),
        height: height === undefined ? undefined : s(height),
      }}
    />
  );
}
