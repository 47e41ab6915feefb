/** Who may see a post's prompt, in the order in which the options are shown. */
export const promptPublicationRanges = [
  'all',
  'followersOnly',
  'followingUsersOnly',
  'private',
] as const;

export type PromptPublicationRange = (typeof promptPublicationRanges)[number];

/** The service's codes, which are also stored on the device. */
export const promptStatusOf: Readonly<Record<PromptPublicationRange, number>> = {
  private: 0,
  followersOnly: 1,
  all: 2,
  followingUsersOnly: 3,
};

export function rangeOfPromptStatus(promptStatus: number): PromptPublicationRange {
  return promptPublicationRanges.find((range) => promptStatusOf[range] === promptStatus) ?? 'all';
}
