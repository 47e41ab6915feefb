/** In pixels. A finger that moves less than this taps or holds; beyond it, it drags. */
export const slop = 10;
