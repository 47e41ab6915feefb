import type { Mission } from '@/features/quest/domain/mission';
import { AppException, type AppExceptionCode } from '@/shared/domain/app_exception';
import { failure, type Result } from '@/shared/domain/result';

/** The id under which the finished picture will appear. */
interface GenerateReservation {
  readonly pictureId: string;
}

export interface AcceptedGeneration {
  readonly reservation: GenerateReservation;
  /** The quest that the request has completed. */
  readonly mission?: Mission;
}

/** Captured when the button is pressed: later changes on the screen don't affect the request. */
export interface GenerationPress {
  /** Whether the user had at least one ticket. */
  readonly hasTicket: boolean;
  readonly aiModelId: number;
}

/** What a generation screen does between the press and the service's answer. */
export type GenerationRequest = (press: GenerationPress) => Promise<Result<AcceptedGeneration>>;

/** The result of a request that was stopped before it was sent. */
export function refused(code: AppExceptionCode): Result<never> {
  return failure(new AppException({ message: 'systemError', code }));
}
