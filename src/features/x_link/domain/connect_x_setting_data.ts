export interface ConnectXSettingData {
  readonly isLinkSuccess: boolean;
  /** How many posts the person has shared to X in the current period. */
  readonly postCount: number | undefined;
}
