import type { PictureGenerationMethod } from './picture_generation_method';

/** The id under which the finished picture will appear. */
export interface GenerateReservation {
  readonly pictureId: string;
}

/** Captured when the button is pressed: later changes on the screen don't affect the request. */
export interface GenerationPress {
  /** Whether the user had at least one ticket. */
  readonly hasTicket: boolean;
  readonly aiModelId: number;
}

/** Prepares what a generation screen orders. Undefined if its user has stopped at a warning. */
export type GenerationRequest = (
  press: GenerationPress,
) => Promise<PictureGenerationMethod | undefined>;
