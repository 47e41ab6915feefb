import type { BuildContext } from '@/router';

/** Why something has failed, where callers treat the causes apart. */
export type AppExceptionCode =
  /** The session could not be renewed. */
  | 'unAuthenticated'
  | 'unknown'
  | 'limitExceeded'
  | 'nsfwText'
  | 'nsfwImage'
  /** The generation queue is full. */
  | 'queueOver'
  | 'ticketOver'
  | 'invalidSize'
  | 'blockedUser'
  /** Liked before from another account on this device. */
  | 'alreadyLiked';

export type AppExceptionMessage = 'systemError' | 'blockedUser' | 'alreadyLiked';

export interface AppExceptionDetails {
  readonly message: AppExceptionMessage;
  readonly code: AppExceptionCode;
  readonly exception?: unknown;
  readonly displayText?: string;
}

/** The failure that repositories answer with. */
export class AppException extends Error {
  override readonly name = 'AppException';
  override readonly message: AppExceptionMessage;
  readonly code: AppExceptionCode;
  /** The underlying error, when there was one. */
  readonly exception: unknown;
  /** A ready text for the user, where the backend gave one. */
  readonly displayText: string | undefined;

  constructor({ message, code, exception, displayText }: AppExceptionDetails) {
    super(message);
    this.message = message;
    this.code = code;
    this.exception = exception;
    this.displayText = displayText;
  }

  /** For every error that has no code of its own. */
  static fromRawException(error: unknown): AppException {
    const exception = error instanceof Error ? error : new Error(String(error ?? null));
    return new AppException({ message: 'systemError', code: 'unknown', exception });
  }

  override toString(): string {
    return `AppExceptionCode.${this.code}: \n${this.exception ?? null}`;
  }
}

export function displayMessage(message: AppExceptionMessage, { l10n }: BuildContext): string {
  switch (message) {
    case 'systemError':
      return 'System Error';
    case 'blockedUser':
      return l10n.cannotSendMessageToBlockedUserCharacter;
    case 'alreadyLiked':
      return l10n.alreadyLikedInAnotherAccount;
  }
}
