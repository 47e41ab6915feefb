import { type Place, placeName } from '@/shared/services/analytics/place';
import type { Post } from '../domain/post';

/** What a post's picture flies under, between its tile in that place and its detail. */
export function heroTagOf(place: Place, { pictureId }: Post): string {
  return `${placeName(place)}-${pictureId}`;
}
