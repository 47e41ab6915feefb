import type { BuildContext } from '@/router';
import { ErrorRoute } from '@/router/routes';
import type { DirectOutcome } from '@/shared/network/direct_outcome';

/** Thrown to end an action after its direct request has failed. */
export class DirectRequestException extends Error {
  override readonly name = 'DirectRequestException';

  constructor(
    readonly statusCode: number,
    /** Whether the error screen is already open. */
    readonly isShown = false,
  ) {
    super('Failed to load album');
  }
}

/**
 * Returns the result of a direct request. Every other outcome throws; a failure opens the error
 * screen first.
 */
export async function orErrorScreen<T>(
  context: BuildContext,
  request: DirectOutcome<T> | Promise<DirectOutcome<T>>,
): Promise<T> {
  const outcome = await request;
  switch (outcome.kind) {
    case 'answered':
      return outcome.value;
    case 'failed': {
      const { statusCode, errorType } = outcome;
      // Whoever has gone on to another page gets a message there.
      const isShown = context.isCurrent;
      void context.push(ErrorRoute({ statusCode, errorType }));
      throw new DirectRequestException(statusCode, isShown);
    }
    case 'unanswered':
    // The screen stays, as the change may still turn out to be made.
    case 'inDoubt':
      throw outcome.error;
    case 'sessionOver':
      goToLogout(context);
      throw new DirectRequestException(401);
    case 'unauthorized':
      throw new DirectRequestException(401);
  }
}

/** Only logs, despite its name: the user stays, and the next start asks them to log in again. */
function goToLogout({ router }: BuildContext): void {
  console.debug(`triggered logout from: ${router.top?.route.name}`);
}
