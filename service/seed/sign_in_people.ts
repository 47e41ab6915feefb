interface SignInPerson {
  readonly email: string;
  readonly name: string;
  /** The provider doesn't share the e-mail address with the client. */
  readonly hidesAddress?: boolean;
  /** The error code with which the provider refuses this person. */
  readonly refusal?: string;
}

/** The people in the Google and Apple sign-in window. Some have an account here, some do not. */
export const signInPeople: readonly SignInPerson[] = [
  { email: 'member@example.com', name: 'Hana' },
  { email: 'mika@example.com', name: 'Mika' },
  { email: 'aoi@example.com', name: 'Aoi' },
  { email: 'liam@example.com', name: 'Liam' },
  { email: 'noor@example.com', name: 'Noor' },
  { email: 'ren@example.com', name: 'Ren, who hides the address', hidesAddress: true },
  {
    email: 'kim@example.com',
    name: 'Kim, who signs in another way',
    refusal: 'account-exists-with-different-credential',
  },
  {
    email: 'max@example.com',
    name: 'Max, whose credential is bad',
    refusal: 'invalid-credential',
  },
];
