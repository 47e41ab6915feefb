/** The backend gives its reasons only in words. The first one that it names counts. */
const wordings = [
  ['invalidEmail', '"email":["Enter a valid email address."]'],
  ['passwordTooShort', 'This password is too short'],
  ['passwordTooCommon', 'This password is too common.'],
  ['passwordNumeric', 'This password is entirely numeric.'],
  ['emailTaken', 'A user is already registered with this e-mail address.'],
] as const;

/** Why an address or a password is not taken. */
export type CredentialRefusal = (typeof wordings)[number][0];

export function readCredentialRefusal(body: string): CredentialRefusal | undefined {
  return wordings.find(([, wording]) => body.includes(wording))?.[0];
}
