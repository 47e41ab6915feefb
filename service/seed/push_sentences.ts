/**
 * Holds the texts of push messages by kind and then by language, with English, Japanese and
 * Russian for each kind. Sentences about a person's action are fragments that need the name in
 * front: the Japanese ones start with the suffix that attaches directly to it, while the English
 * and Russian ones need a space. Kinds without such a person, such as `rankIn` and `refund`, are
 * complete sentences. The kinds in `seededNotices` all have a key here. This first text serves
 * both `characterDesigned` and `characterFromPicture`, so an edit changes both.
 */
const characterCreated = {
  en: 'Your character has been created!',
  ja: 'キャラクターが完成しました！',
  ru: 'Персонаж готов!',
} as const;

/** The text of a push message, after the name of the person who caused it. */
export const pushSentences = {
  follow: {
    en: 'started following you.',
    ja: 'さんがあなたをフォローしました。',
    ru: 'подписывается на вас.',
  },
  followRequest: {
    en: 'asks to follow you.',
    ja: 'さんからフォローリクエストが届きました。',
    ru: 'хочет подписаться на вас.',
  },
  inviteeJoined: {
    en: 'has joined by your invitation.',
    ja: 'さんがあなたの招待で登録しました。',
    ru: 'теперь с нами по вашему приглашению.',
  },
  inviteePosted: {
    en: 'has cleared the invite conditions.',
    ja: 'さんが招待の条件を達成しました。',
    ru: 'выполняет условия приглашения.',
  },
  like: {
    en: 'liked your pics.',
    ja: 'さんがあなたのイラストに「いいね」しました。',
    ru: 'ставит лайк вашему арту.',
  },
  comment: {
    en: 'commented on your pics.',
    ja: 'さんがあなたのイラストにコメントしました。',
    ru: 'комментирует ваш арт.',
  },
  captionMention: {
    en: 'mentioned you.',
    ja: 'さんがあなたをメンションしました。',
    ru: 'упоминает вас.',
  },
  commentMention: {
    en: 'mentioned you in a comment.',
    ja: 'さんがコメントであなたをメンションしました。',
    ru: 'упоминает вас в комментарии.',
  },
  collection: {
    en: 'has invited you as a curator of the collection.',
    ja: 'さんがあなたをコレクションに招待しました。',
    ru: 'приглашает вас стать куратором коллекции.',
  },
  rankIn: {
    en: 'Your illustration has entered the ranking.',
    ja: 'あなたのイラストがランクインしました。',
    ru: 'Ваш арт попал в рейтинг.',
  },
  warning: {
    en: 'Your account may be suspended.',
    ja: 'アカウントが停止される可能性があります。',
    ru: 'Ваш аккаунт могут заблокировать.',
  },
  refund: {
    en: 'Your illustration was not completed. We have refunded it.',
    ja: 'イラストが完成しなかったため、使ったアイテムを返却しました。',
    ru: 'Арт не удалось создать. Мы вернули потраченное.',
  },
  characterDesigned: characterCreated,
  characterFromPicture: characterCreated,
  characterFailed: {
    en: 'Character creation failed.',
    ja: 'キャラクターの作成に失敗しました。',
    ru: 'Не удалось создать персонажа.',
  },
} as const;
