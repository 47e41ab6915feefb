/** The value and setter of a text field, whose state the screen holds. */
export interface EditedText {
  readonly text: string;
  readonly onChanged: (text: string) => void;
}
