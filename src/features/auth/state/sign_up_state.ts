import { stateProvider } from '@/state';

/**
 * The state that the sign-up screens share. It is cleared when somebody signs in or out; after a
 * restart only the stored step and address remain.
 */

/** The typed text, not a controller. The log-in and the sign-up screen share it. */
export const emailControllerProvider = stateProvider(() => '', {
  name: 'emailControllerProvider',
  keepAlive: true,
});
export const passwordControllerProvider = stateProvider(() => '', {
  name: 'passwordControllerProvider',
  keepAlive: true,
});

/** No screen asks for an invite code; an empty one is not sent. */
export const inviteCodeControllerProvider = stateProvider(() => '', {
  name: 'inviteCodeControllerProvider',
  keepAlive: true,
});

/** The address of the account whose code is still to be entered. The password is never stored. */
export const pinEmailProvider = stateProvider(() => '', {
  name: 'pinEmailProvider',
  keepAlive: true,
});
export const pinPasswordProvider = stateProvider(() => '', {
  name: 'pinPasswordProvider',
  keepAlive: true,
});

/** Midnight, local time. */
export const birthdayProvider = stateProvider(() => new Date(2000, 0, 1), {
  name: 'birthdayProvider',
  keepAlive: true,
});
/** Whether the legal representative of a minor has agreed. */
export const birthdayFlagProvider = stateProvider(() => false, {
  name: 'birthdayFlagProvider',
  keepAlive: true,
});

/** Whether the tabs open for an account that was created since the client was started. */
export const isLaunchProvider = stateProvider(() => false, {
  name: 'isLaunchProvider',
  keepAlive: true,
});
