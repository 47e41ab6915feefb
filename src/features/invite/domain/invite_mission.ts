/** One side of an invitation. The invited person's first post completes both sides. */
export interface InviteMission {
  readonly id: number;
  readonly status: 'ongoing' | 'achieved';
  readonly rewardReceived: boolean;
  readonly isInviter: boolean;
  readonly diamonds: number;
  /** The invited person's user name; absent once their account is gone. */
  readonly invitee: string | undefined;
  readonly exp: Date;
}
