/** How a picture is cut in the option grids. */
export type AppGridItemShape = 'square' | 'circle';
