import { stateProvider } from '@/state';

/** The words of the next text-to-image picture, shared by the field and the helpers that fill it. */
export const promptProvider = stateProvider(() => '', { name: 'promptProvider', keepAlive: true });

export const negativePromptProvider = stateProvider(() => '', {
  name: 'negativePromptProvider',
  keepAlive: true,
});
