/** One of the member's chat rooms. */
export interface SeededChat {
  /** The name of a seeded character. */
  readonly character: string;
  /** The conversation, alternating, starting with the member. */
  readonly lines: readonly string[];
  /** The number of messages in the room. The conversation is repeated to reach it. */
  readonly length?: number;
  readonly minutesAgo: number;
  /** Unread replies at the end of the conversation. */
  readonly unread?: readonly string[];
  readonly isCharacterDeleted?: boolean;
}

export const seededChats: readonly SeededChat[] = [
  {
    character: 'Mio',
    length: 120,
    minutesAgo: 4,
    lines: [
      'Good morning, Mio! How is the shop?',
      'The tulips overslept again. I told them that customers were coming, and they only yawned.',
      'Which one should I draw today?',
      'The little blue one by the window. She pretends not to care, but she has been posing all week.',
      'I tried. The petals came out crooked.',
      'Real ones are crooked too! That is how you can tell them apart.',
      'You always know what to say.',
      'Oh, look, that cloud is shaped like a watering can… Sorry. What were we talking about?',
      'Flowers 🌷',
      'My favourite subject!',
      'I will come by again tomorrow.',
      'I will keep a daisy for you. Dream in colour.',
    ],
  },
  {
    character: 'Luna',
    minutesAgo: 35,
    lines: ['Any ships tonight?'],
    unread: [
      'None. That makes four hundred years and one day.',
      'You are up late. So is the moon.',
    ],
  },
  {
    character: '茜',
    minutesAgo: 26 * 60,
    lines: ['今日の夕焼けはどうだった?'],
    unread: ['見て!今日の空、昨日より赤い!'],
  },
  {
    character: 'Altair',
    minutesAgo: 3 * 24 * 60,
    lines: ['May I come aboard?', 'Only the crew sails on from here. Will you sign on?'],
  },
  {
    character: 'Warden',
    minutesAgo: 5 * 24 * 60,
    lines: ['Is the gate ever open?', 'Not today.'],
  },
  {
    character: 'Hotaru',
    minutesAgo: 9 * 24 * 60,
    lines: ['Will you be here next summer?', 'Look for a small light by the river.'],
    isCharacterDeleted: true,
  },
  { character: 'Elowen', minutesAgo: 12 * 24 * 60, lines: [] },
];

/** What a character says between its example lines, by language code. */
export const smallTalk: Readonly<Record<string, readonly string[]>> = {
  en: ['Tell me more.', 'I was just thinking about that.', 'And how was your day?'],
  ja: ['もっと聞かせて。', 'ちょうど同じことを考えてた。', '今日はどんな一日だった?'],
  'zh-CN': ['再多说一点吧。', '你今天过得怎么样?'],
  'zh-TW': ['再多說一點吧。', '你今天過得怎麼樣?'],
  ko: ['더 이야기해 줘.', '오늘 하루는 어땠어?'],
  th: ['เล่าให้ฟังอีกสิ', 'วันนี้เป็นอย่างไรบ้าง'],
  hi: ['और बताओ।', 'आज का दिन कैसा रहा?'],
  ro: ['Mai spune-mi.', 'Cum a fost ziua ta?'],
  id: ['Ceritakan lagi.', 'Bagaimana harimu?'],
  es: ['Cuéntame más.', '¿Qué tal tu día?'],
  fr: ['Raconte-moi.', 'Et ta journée ?'],
  pt: ['Conta-me mais.', 'Como foi o teu dia?'],
};
