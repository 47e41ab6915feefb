/** The parameters of a request for a picture, by kind. `data` makes the request body of them. */
export type PictureGenerationMethod =
  ThemeGeneration | T2iGeneration | T2iMultiGeneration | I2iGeneration;

interface CommonGeneration {
  readonly aiModelId: number;
  readonly hasTicket: boolean;
  readonly isTranslationSuccess: boolean;
}

export interface ThemeGeneration extends CommonGeneration {
  readonly kind: 'theme';
  readonly themeId: string;
  /** The type of the selected character: 1 own, 0 none, -1 a random girl, -2 a random boy. */
  readonly avatar: number;
  readonly characterId?: number;
  readonly jsonString: string;
  readonly rawJsonString: string;
  /** Beauty scopes are on the scale of the screens' slider. */
  readonly beautyScope: number;
}

interface PromptedGeneration extends CommonGeneration {
  readonly negativePrompt: string;
  readonly rawNegativePrompt: string;
  readonly isDefaultNegativePrompts: boolean;
}

export interface T2iGeneration extends PromptedGeneration {
  readonly kind: 't2i';
  readonly steps: number;
  readonly scale: number;
  readonly prompt: string;
  readonly rawText: string;
  /** Width and height, separated by ",": see `sizeString`. */
  readonly size: string;
  readonly characterId?: number;
  readonly beautyScope: number;
  /** Addresses, separated by ",". */
  readonly styleTransferSourceImageUrls: string;
  readonly styleTransferScale: number;
}

/** The prompt for one of the two characters in a two-shot. */
export interface CharacterPrompt {
  readonly characterId: number;
  readonly prompt: string;
  readonly rawPrompt: string;
  readonly isTranslationSuccess: boolean;
}

export interface T2iMultiGeneration extends PromptedGeneration {
  readonly kind: 't2iMulti';
  readonly scale: number;
  readonly steps: number;
  readonly width: number;
  readonly height: number;
  readonly beautyScope: number;
  readonly wholePrompt: string;
  readonly rawWholePrompt: string;
  readonly left: CharacterPrompt;
  readonly right: CharacterPrompt;
}

export interface I2iGeneration extends PromptedGeneration {
  readonly kind: 'i2i';
  /** The address of the uploaded source picture. */
  readonly s3: string;
  readonly prompt: string;
  /** The prompt as typed. */
  readonly rawCharacter: string;
  readonly characterId?: number;
  readonly strength: number;
  readonly imageSize: { readonly width: number; readonly height: number };
}
