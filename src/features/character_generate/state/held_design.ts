import { type Ref, stateProvider } from '@/state';
import type { DesignHistory } from '../domain/character_generate_history';

/** Outlives the design screen: a guest's design becomes a character at the end of the sign-up. */
export const characterGenerateHistoryProvider = stateProvider<DesignHistory>(
  () => ({ entries: [], currentIndex: -1 }),
  { name: 'characterGenerateHistoryProvider', keepAlive: 'guest' },
);

/** The address of the picture from which a guest wants a character, instead of the design. */
export const i2cBaseImageS3Provider = stateProvider<string | undefined>(() => undefined, {
  name: 'i2cBaseImageS3Provider',
  keepAlive: 'guest',
});

export function forgetDesign(ref: Ref): void {
  ref.invalidate(characterGenerateHistoryProvider);
  ref.invalidate(i2cBaseImageS3Provider);
}

/** Somebody has signed up without a design: they are offered one after the launch. */
export const isFirstDesignDueProvider = stateProvider(() => false, {
  name: 'isFirstDesignDueProvider',
  keepAlive: true,
});
