/** The colours of a round button: its icon and the circle behind it. */
export interface ColorDesignDto {
  readonly iconColor: string;
  readonly backgroundColor: string;
}
