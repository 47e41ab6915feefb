import { SystemBars, SystemBarsStyle } from '@capacitor/core';
import { inShell } from './shell';

/** Colours the system's bars around the client, and keeps their icons readable. */
export function showSystemBars(color: string, isDark: boolean): void {
  metaNamed('theme-color').content = color;
  if (inShell()) {
    void SystemBars.setStyle({ style: isDark ? SystemBarsStyle.Dark : SystemBarsStyle.Light });
  }
}

/** Lets the client draw below the system's bars. `env(safe-area-inset-*)` is the covered part. */
export function goEdgeToEdge(): void {
  const viewport = metaNamed('viewport');
  if (!viewport.content.includes('viewport-fit')) viewport.content += ', viewport-fit=cover';
}

function metaNamed(name: string): HTMLMetaElement {
  const held = document.querySelector<HTMLMetaElement>(`meta[name="${name}"]`);
  if (held) return held;
  const meta = document.createElement('meta');
  meta.name = name;
  document.head.append(meta);
  return meta;
}
