/**
 * What routes carry for screens that are not built yet. The router only passes it through; each
 * type moves to its feature together with the first screen that looks inside.
 */
export type PostCollection = object;
