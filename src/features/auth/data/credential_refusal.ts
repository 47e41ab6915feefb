/** Why an address or a password is refused. */
export const credentialRefusals = [
  ['invalidEmail', '"email":["Enter a valid email address."]'],
  ['passwordTooShort', 'This password is too short'],
  ['passwordTooCommon', 'This password is too common.'],
  ['passwordNumeric', 'This password is entirely numeric.'],
  ['emailTaken', 'A user is already registered with this e-mail address.'],
] as const;

/**
 * The union of the first items of the pairs, kept literal by `as const`, so a new pair extends
 * this type by itself.
 */
export type CredentialRefusal = (typeof credentialRefusals)[number][0];
