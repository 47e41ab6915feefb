/** A text that a field shows and changes; who keeps it is the screen's business. */
export interface EditedText {
  readonly text: string;
  readonly onChanged: (text: string) => void;
}
