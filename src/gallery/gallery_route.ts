import type { AppRoute, RouteName } from '@/router';

export type GalleryPageName = 'Gallery' | 'FloatingPage' | 'MasonryPage';

/** The gallery's router has a table of its own, whose names the client's does not know. */
export function galleryRoute(name: GalleryPageName, args: object = {}): AppRoute {
  return { name: name as RouteName, args };
}
