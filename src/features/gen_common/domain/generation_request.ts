import type { Mission } from '@/features/quest/domain/mission';
import { AppException, type AppExceptionCode } from '@/shared/domain/app_exception';
import { failure, type Result } from '@/shared/domain/result';

/** The id under which the finished picture will appear. */
interface GenerateReservation {
  readonly pictureId: string;
}

export interface AcceptedGeneration {
  readonly reservation: GenerateReservation;
  /** The quest that the request has just achieved. */
  readonly mission?: Mission;
}

/** What counts at the press of the button: later changes on the screen don't touch the request. */
export interface GenerationPress {
  /** Whether the user held at least one ticket. */
  readonly hasTicket: boolean;
  readonly aiModelId: number;
}

/** A generation screen's own work between the press and the service's answer. */
export type GenerationRequest = (press: GenerationPress) => Promise<Result<AcceptedGeneration>>;

/** The end of a request that was stopped before it was sent. */
export function refused(code: AppExceptionCode): Result<never> {
  return failure(new AppException({ message: 'systemError', code }));
}
