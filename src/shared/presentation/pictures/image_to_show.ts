import { assets } from '@/gen/assets';

const images = [assets.creatingGirl, assets.creatingGen2];

/** The animation that plays while a picture is generated. It is chosen at random once per start. */
export const imageToShow = images[Math.floor(Math.random() * images.length)]!;
