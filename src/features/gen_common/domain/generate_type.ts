/** How a picture is made: from text, from another picture, or from a theme's questions. */
export type GenerateType = 't2i' | 'i2i' | 'theme';
