/** How a picture is asked for: from words, from another picture, or by a theme's questions. */
export type GenerateType = 't2i' | 'i2i' | 'theme';
