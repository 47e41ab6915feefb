/** The colours of a round button: its icon and its background. */
export interface ColorDesignDto {
  readonly iconColor: string;
  readonly backgroundColor: string;
}
