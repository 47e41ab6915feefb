import { stateProvider } from '@/state';

/**
 * What the sign-up screens hand to one another. It ends when somebody comes or leaves, and
 * after a restart only the stored step and address are left.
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

/** No screen asks for an invitation code; an empty one is not sent. */
export const inviteCodeControllerProvider = stateProvider(() => '', {
  name: 'inviteCodeControllerProvider',
  keepAlive: true,
});

/** The account that a confirmation code is pending for. The password is never stored. */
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

/** Whether the tab shell opens for an account that was made in this run. */
export const isLaunchProvider = stateProvider(() => false, {
  name: 'isLaunchProvider',
  keepAlive: true,
});
