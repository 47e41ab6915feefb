import { type Ref, stateProvider } from '@/state';
import { newDesign } from './design_state';

/** A guest's design outlives its screen: it becomes a character at the end of the sign-up. */
export const guestDesign = newDesign('guest');

/** The address of the picture from which a guest wants a character, instead of the design. */
export const i2cBaseImageS3Provider = stateProvider<string | undefined>(() => undefined, {
  name: 'i2cBaseImageS3Provider',
  keepAlive: 'guest',
});

export function forgetGuestDesign(ref: Ref): void {
  ref.invalidate(guestDesign.historyProvider);
  ref.invalidate(i2cBaseImageS3Provider);
}

/** Somebody has signed up without a design: they are offered one after the launch. */
export const isFirstDesignDueProvider = stateProvider(() => false, {
  name: 'isFirstDesignDueProvider',
  keepAlive: true,
});
