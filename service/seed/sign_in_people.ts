/** Whom the sign-in window of Google and Apple offers: some have an account here, some do not. */
export const signInPeople = [
  { email: 'member@example.com', name: 'Hana' },
  { email: 'mika@example.com', name: 'Mika' },
  { email: 'aoi@example.com', name: 'Aoi' },
  { email: 'liam@example.com', name: 'Liam' },
  { email: 'noor@example.com', name: 'Noor' },
] as const;
