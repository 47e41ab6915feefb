/** A place in the client. It is passed to the next screen as its origin, and logged with events. */
export type Place =
  | 'avatarSelect'
  | 'characterCardPage'
  | 'characterDetailPage'
  | 'chatStartableCharacterList'
  | 'chatroom'
  | 'comment'
  | 'contest24hRanking'
  | 'contestNewest'
  | 'contestTotalRanking'
  | 'followingTimeline'
  | 'generate'
  | 'generationHistory'
  | 'hashtagDetailLatest'
  | 'hashtagDetailTrend'
  | 'home'
  | 'likedPosts'
  | 'myPage'
  | 'newArrivedTimeline'
  | 'nsfwScreen'
  | 'postCollection'
  | 'postScreen'
  | 'previewPicture'
  | 'ranking'
  | 'recommendedTimeline'
  | 'relatedPosts'
  | 'search'
  | 'themeDetail'
  | 'themeDetailLatest'
  | 'themeDetailTrend'
  | 'userPage'
  | 'wallPaperSettings';

/** The lists of a contest's entries. */
const contestPlaces = ['contest24hRanking', 'contestNewest', 'contestTotalRanking'] as const;
export type ContestPlace = (typeof contestPlaces)[number];

export function isContestPlace(place: Place): place is ContestPlace {
  return contestPlaces.some((known) => known === place);
}

/** The name of a place in analytics. */
export function placeName(place: Place): `Place.${Place}` {
  return `Place.${place}`;
}
