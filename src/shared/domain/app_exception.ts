import type { Texts } from '@/gen_l10n/l10n';

/** The kinds of failure that callers treat differently. */
export type AppExceptionCode =
  /** The session could not be renewed. */
  | 'unAuthenticated'
  | 'unknown'
  /** Nobody can say yet whether the change was made: see `makeOnce`. */
  | 'inDoubt'
  /** Nothing was made, for a reason that has no text. */
  | 'refused'
  | 'limitExceeded'
  | 'nsfwImage'
  /** Too many pictures are being generated. */
  | 'queueOver'
  | 'ticketOver'
  | 'invalidSize'
  | 'blockedUser'
  /** The post was already liked on this device, from another account. */
  | 'alreadyLiked'
  /** The reward was already received on this device, by another account. */
  | 'alreadyReceived';

export type AppExceptionMessage = 'systemError' | 'blockedUser' | 'alreadyLiked';

export interface AppExceptionDetails {
  readonly message: AppExceptionMessage;
  readonly code: AppExceptionCode;
  readonly exception?: unknown;
}

/** The error that repositories return. */
export class AppException extends Error {
  override readonly name = 'AppException';
  override readonly message: AppExceptionMessage;
  readonly code: AppExceptionCode;
  /** The underlying error, if there was one. */
  readonly exception: unknown;

  constructor({ message, code, exception }: AppExceptionDetails) {
    super(message);
    this.message = message;
    this.code = code;
    this.exception = exception;
  }

  /** For errors without a code of their own. */
  static fromRawException(error: unknown): AppException {
    const exception = error instanceof Error ? error : new Error(String(error ?? null));
    return new AppException({ message: 'systemError', code: 'unknown', exception });
  }

  override toString(): string {
    return `AppExceptionCode.${this.code}: \n${this.exception ?? null}`;
  }
}

export function displayMessage(message: AppExceptionMessage, { l10n }: Texts): string {
  switch (message) {
    case 'systemError':
      return 'System Error';
    case 'blockedUser':
      return l10n.cannotSendMessageToBlockedUserCharacter;
    case 'alreadyLiked':
      return l10n.alreadyLikedInAnotherAccount;
  }
}
