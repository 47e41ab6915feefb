/** The code of a key that an input method takes for itself, for instance to confirm a conversion. */
export const inputMethodKey = 229;
