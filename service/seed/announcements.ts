/**
 * Official announcements, newest first. `daysAgo` is relative to the start of the world: the first
 * one is in the future.
 */
export const announcements = [
  {
    id: 13,
    daysAgo: -2,
    title_en: 'The voting has begun',
    title_ja: '投票がはじまりました',
    body_en: 'Give your candies to the pictures you love. The ranking changes every hour.',
    body_ja: 'お気に入りのイラストにキャンディで投票しよう。ランキングは毎時更新されます。',
    link_en: '/web/news/13/',
    link_ja: '/web/news/13/',
  },
  {
    id: 12,
    daysAgo: 1,
    title_en: 'Happy Halloween 🎃',
    title_ja: 'ハッピーハロウィン🎃',
    body_en:
      'The Halloween contest is open! Post your best costume, collect candies every day and vote for the pictures you love.',
    body_ja:
      'ハロウィンコンテスト開催中！\n仮装イラストを投稿して、毎日もらえるキャンディでお気に入りに投票しよう。',
    link_en: '/web/news/12/',
    link_ja: '/web/news/12/',
  },
  {
    id: 11,
    daysAgo: 9,
    title_en: 'Two characters in one picture',
    title_ja: 'ツーショット機能を追加',
    body_en: 'Choose two characters and say what each of them does.',
    body_ja: 'キャラクターを2人選んで、それぞれのワードを入力できます。',
    link_en: null,
    link_ja: '/web/news/11/',
  },
  {
    id: 10,
    daysAgo: 30,
    title_en: 'A new AI model',
    title_ja: '新しい画風が登場',
    body_en: 'Velmora 3 draws hands. Five fingers each, most of the time.',
    body_ja: 'Velmora 3で、手がもっときれいになりました。',
    link_en: '/web/news/10/',
    link_ja: '/web/news/10/',
  },
] as const;
