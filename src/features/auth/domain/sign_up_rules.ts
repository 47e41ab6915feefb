import type { L10n } from '@/gen_l10n/l10n';

const emailForm =
  /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,})$/;

/** The error message for an invalid address, or undefined. */
export function validateEmail(l10n: L10n, email: string): string | undefined {
  if (email === '') return l10n.pleaseEnterEmail;
  return emailForm.test(email) ? undefined : l10n.wrongEmail2;
}

/** The error message for the first rule that the password breaks, or undefined. */
export function validatePassword(l10n: L10n, password: string): string | undefined {
  if (password === '') return l10n.pleaseEnterPassword;
  if (!/[a-z]/i.test(password)) return l10n.passwordNumeric;
  if (/(.)\1{6}/su.test(password)) return l10n.passwordSequence;
  if (password.length < 8) return l10n.passwordIs;
  if (password === 'password') return l10n.passwordCommon;
  return undefined;
}

/** Whether somebody with this birthday still needs the consent of a legal representative. */
export function isUnderEighteen(birthday: Date, today: Date): boolean {
  return birthday > new Date(today.getFullYear() - 18, today.getMonth(), today.getDate());
}
