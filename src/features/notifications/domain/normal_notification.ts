/** What others or the service did that concerns the signed-in person. */
export interface NormalNotification {
  readonly time: Date;
  /** The number of the reason for a warning, which remote configuration puts into words. */
  readonly banFreezeCause?: number | undefined;
}
