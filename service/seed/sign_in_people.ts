interface SignInPerson {
  readonly email: string;
  readonly name: string;
  /** The client is told no address. */
  readonly hidesAddress?: boolean;
  /** What the provider refuses this person with. */
  readonly refusal?: string;
}

/** Whom the sign-in window of Google and Apple offers: some have an account here, some do not. */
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
