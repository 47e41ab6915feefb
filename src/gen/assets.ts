/** The files that ship with the client, by folder. Each entry is the path to load it from. */

/** A picture that contains text. Only some have a Korean version. */
export interface LanguageVariants {
  readonly en: string;
  readonly ja: string;
  readonly ko?: string;
}

export const assets = {
  autocomplete: 'assets/autocomplete.csv',

  chatOnboarding: {
    light: {
      en: 'assets/images/chat_onboarding_en_light.png',
      ja: 'assets/images/chat_onboarding_ja_light.png',
    },
    dark: {
      en: 'assets/images/chat_onboarding_en_dark.png',
      ja: 'assets/images/chat_onboarding_ja_dark.png',
    },
  },
  creatingGen2: 'assets/images/creating_gen2.gif',
  creatingGirl: 'assets/images/creating_girl.gif',
  errorImage: 'assets/images/error_image.png',
  logoRemoveBackground: 'assets/images/logo_remove_background.png',
  serviceIcon: 'assets/images/service_icon.png',
  tarnvikSize1: 'assets/images/tarnvik_size1.png',

  avatar: {
    appearance: {
      appearance0: 'assets/images/avatar/appearance/appearance_0.jpg',
      appearance3: 'assets/images/avatar/appearance/appearance_3.jpg',
      random: {
        boy: 'assets/images/avatar/appearance/random/random_boy.jpg',
        girl: 'assets/images/avatar/appearance/random/random_girl.jpg',
      },
    },
    i2cExample: {
      i2cExample1: 'assets/images/avatar/i2c_example/i2c_example1.png',
      i2cExample2: 'assets/images/avatar/i2c_example/i2c_example2.png',
      i2cExample3: 'assets/images/avatar/i2c_example/i2c_example3.png',
    },
  },

  bubble: {
    normal: {
      /** The shapes of speech bubbles, in the editor's order. */
      values: [
        'assets/images/bubble/normal/normal_001.svg',
        'assets/images/bubble/normal/normal_002.svg',
        'assets/images/bubble/normal/normal_003.svg',
        'assets/images/bubble/normal/normal_004.svg',
        'assets/images/bubble/normal/normal_005.svg',
        'assets/images/bubble/normal/normal_006.svg',
        'assets/images/bubble/normal/normal_007.svg',
        'assets/images/bubble/normal/normal_008.svg',
        'assets/images/bubble/normal/normal_009.svg',
        'assets/images/bubble/normal/normal_010.svg',
        'assets/images/bubble/normal/normal_011.svg',
        'assets/images/bubble/normal/normal_012.svg',
        'assets/images/bubble/normal/normal_013.svg',
        'assets/images/bubble/normal/normal_014.svg',
      ],
    },
  },

  celebrate: {
    belt: 'assets/images/celebrate/belt.png',
    popperLeft: 'assets/images/celebrate/popper_left.png',
    popperRight: 'assets/images/celebrate/popper_right.png',
  },

  contest: {
    halloween2024: {
      banner: {
        en: 'assets/images/contest/halloween_2024/banner/en.png',
        ja: 'assets/images/contest/halloween_2024/banner/ja.png',
        ko: 'assets/images/contest/halloween_2024/banner/ko.png',
      },
      dailyBonus: {
        ribbon: 'assets/images/contest/halloween_2024/daily_bonus/ribbon.png',
      },
      voteItem: {
        onePoint: 'assets/images/contest/halloween_2024/vote_item/1pt.png',
        white: 'assets/images/contest/halloween_2024/vote_item/white.png',
      },
    },
  },

  dailyBonus: {
    ribbon: 'assets/images/daily_bonus/daily_bonus_ribbon.png',
  },

  examplePicture: {
    i2i: {
      canny0After: 'assets/images/example_picture/i2i/canny_0_after.jpg',
      canny1After: 'assets/images/example_picture/i2i/canny_1_after.jpg',
      depth0After: 'assets/images/example_picture/i2i/depth_0_after.jpg',
      depth1After: 'assets/images/example_picture/i2i/depth_1_after.jpg',
      i2iBefore: 'assets/images/example_picture/i2i/i2i_before.jpg',
      overall0After: 'assets/images/example_picture/i2i/overall_0_after.jpg',
      overall1After: 'assets/images/example_picture/i2i/overall_1_after.jpg',
      overall1Before: 'assets/images/example_picture/i2i/overall_1_before.jpg',
    },
  },

  icons: {
    apple: 'assets/images/icons/apple_icon.svg',
    discord: 'assets/images/icons/discord_app_icon.svg',
    google: 'assets/images/icons/google_icon2.svg',
    line: 'assets/images/icons/line_app_icon.png',
    x: 'assets/images/icons/x_app_icon.svg',
  },

  imageSize: {
    size1: 'assets/images/image_size/1.jpg',
    sizeSample1: 'assets/images/image_size/size_sample_1.jpg',
  },

  invite: {
    diamondBackground: 'assets/images/invite/diamond_background.png',
  },

  items: {
    characterPassBlack: 'assets/images/items/character_pass_black.jpg',
    characterPassBrown: 'assets/images/items/character_pass_brown.jpg',
    defaultIcon: 'assets/images/items/default_icon.jpg',
    diamondBlue: 'assets/images/items/diamond_blue_v2.png',
    diamondOrange: 'assets/images/items/diamond_orange_v2.png',
    grayArrow: 'assets/images/items/gray_arrow.png',
    ticket: 'assets/images/items/ticket.png',
  },

  onboarding: {
    chat: {
      chatAvatarIcon: 'assets/images/onboarding/chat/chat_avatar_icon.png',
      light: {
        setting: {
          en: 'assets/images/onboarding/chat/light/setting_en.png',
          ja: 'assets/images/onboarding/chat/light/setting_jp.png',
        },
        tuning: {
          en: 'assets/images/onboarding/chat/light/tuning_en.png',
          ja: 'assets/images/onboarding/chat/light/tuning_jp.png',
        },
      },
      dark: {
        setting: {
          en: 'assets/images/onboarding/chat/dark/setting_en.png',
          ja: 'assets/images/onboarding/chat/dark/setting_jp.png',
        },
        tuning: {
          en: 'assets/images/onboarding/chat/dark/tuning_en.png',
          ja: 'assets/images/onboarding/chat/dark/tuning_jp.png',
        },
      },
    },
    createAvatar: {
      characterHelp: {
        en: 'assets/images/onboarding/create_avatar/character_help_en.png',
        ja: 'assets/images/onboarding/create_avatar/character_help_ja.png',
      },
    },
    darkMode: {
      darkmode01: {
        en: 'assets/images/onboarding/dark_mode/darkmode01_en.png',
        ja: 'assets/images/onboarding/dark_mode/darkmode01_ja.png',
      },
      darkmode02: {
        en: 'assets/images/onboarding/dark_mode/darkmode02_en.png',
        ja: 'assets/images/onboarding/dark_mode/darkmode02_ja.png',
      },
    },
    signUp: {
      onboarding01: 'assets/images/onboarding/sign_up/onboarding01.png',
      onboarding02: {
        en: 'assets/images/onboarding/sign_up/onboarding02_en.png',
        ja: 'assets/images/onboarding/sign_up/onboarding02_ja.png',
      },
      onboarding03: {
        en: 'assets/images/onboarding/sign_up/onboarding03_en.png',
        ja: 'assets/images/onboarding/sign_up/onboarding03_ja.png',
      },
      onboarding04: {
        en: 'assets/images/onboarding/sign_up/onboarding04_en.png',
        ja: 'assets/images/onboarding/sign_up/onboarding04_ja.png',
      },
      onboarding05: {
        en: 'assets/images/onboarding/sign_up/onboarding05_en.png',
        ja: 'assets/images/onboarding/sign_up/onboarding05_ja.png',
      },
    },
    swipe: {
      swipeOnboarding: 'assets/images/onboarding/swipe/swipe_onboarding.gif',
    },
  },
} as const;

/** The version of a picture for this locale; English by default. */
export function inLanguage(variants: LanguageVariants, localeName: string): string {
  if (localeName === 'ja') return variants.ja;
  if (localeName === 'ko' && variants.ko) return variants.ko;
  return variants.en;
}
