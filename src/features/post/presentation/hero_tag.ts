import { type Place, placeName } from '@/shared/services/analytics/place';
import type { Post } from '../domain/post';

/** The `data-hero` name shared by a post's tile in one place and its page. */
export function heroTagOf(place: Place, { pictureId }: Post): string {
  return `${placeName(place)}-${pictureId}`;
}
