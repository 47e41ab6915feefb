/** Somebody with a Google or Apple account. */
export interface AccountHolder {
  readonly provider: 'google' | 'apple';
  /** How the provider knows them. */
  readonly id: string;
  readonly name: string;
  /** Absent where the person keeps the address to themselves. */
  readonly email?: string;
  readonly hint: string;
  /** What the provider refuses this person with. */
  readonly refusal?: string;
}

/** The test people that the sign-in window offers. */
export const accountHolders: readonly AccountHolder[] = [
  {
    provider: 'google',
    id: 'google-mika',
    name: 'Mika',
    email: 'mika@example.com',
    hint: 'Member of Velmora',
  },
  {
    provider: 'google',
    id: 'google-nora',
    name: 'Nora',
    email: 'nora.new@example.com',
    hint: 'New to Velmora',
  },
  {
    provider: 'google',
    id: 'google-hana',
    name: 'Hana',
    email: 'member@example.com',
    hint: 'Refused: signs in another way',
    refusal: 'account-exists-with-different-credential',
  },
  {
    provider: 'google',
    id: 'google-ghost',
    name: 'Ghost',
    email: 'ghost@example.com',
    hint: 'Refused: credential not valid',
    refusal: 'invalid-credential',
  },
  {
    provider: 'apple',
    id: 'apple-kaze',
    name: '風',
    email: 'kaze@example.com',
    hint: 'Member of Velmora',
  },
  {
    provider: 'apple',
    id: 'apple-aoi',
    name: 'Aoi',
    email: 'aoi.new@example.com',
    hint: 'New to Velmora',
  },
  {
    provider: 'apple',
    id: 'apple-hidden',
    name: 'Ren',
    hint: 'New to Velmora, hides the address',
  },
];
