import { assets } from '@/gen/assets';

const images = [assets.creatingGirl, assets.creatingGen2];

/** The animation shown while a picture is made: one of the two, the same for the whole run. */
export const imageToShow = images[Math.floor(Math.random() * images.length)]!;
