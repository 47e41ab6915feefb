import { useId, useRef, useSyncExternalStore } from 'react';
import { Observable } from '@/router/observable';

/** The selected tab of a strip. The strip and its pages share this object. */
export class AppTabs extends Observable {
  /** The strip, if it is above the pages in the same scroll area. */
  bar: HTMLElement | null = null;
  /** In milliseconds: how long the pages take to move, if not the usual time. */
  glideTime: number | undefined;
  readonly #followers = new Set<(position: number, duration: number) => void>();

  constructor(
    private readonly id: string,
    public index: number,
  ) {
    super();
  }

  tabId(index: number): string {
    return `${this.id}-tab-${index}`;
  }

  pageId(index: number): string {
    return `${this.id}-page-${index}`;
  }

  select(index: number, glideTime?: number): void {
    if (index === this.index) return;
    this.glideTime = glideTime;
    this.index = index;
    this.changed();
  }

  /**
   * Calls back while the pages move, with a position between two tabs and the time to get there.
   */
  follow(follower: (position: number, duration: number) => void): () => void {
    this.#followers.add(follower);
    return () => this.#followers.delete(follower);
  }

  move(position: number, duration: number): void {
    for (const follow of this.#followers) follow(position, duration);
  }
}

/** The tabs of a screen. Renders it again when another one is selected. */
export function useAppTabs(initialIndex = 0): AppTabs {
  const id = useId();
  const tabs = useRef<AppTabs>(null);
  tabs.current ??= new AppTabs(id, initialIndex);
  useSyncExternalStore(tabs.current.subscribe, tabs.current.version);
  return tabs.current;
}
