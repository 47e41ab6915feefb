/** The shape of a picture in the option grids. */
export type AppGridItemShape = 'square' | 'circle';
