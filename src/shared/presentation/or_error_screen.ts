import type { BuildContext } from '@/router';
import { ErrorRoute } from '@/router/routes';
import type { Result } from '@/shared/domain/result';
import { DirectRequestException } from '@/shared/network/network_exception';
import { ShownException } from './use_failure_report';

/**
 * Returns the answer to a direct request. A failure is thrown, and opens the error screen first if
 * it belongs there.
 */
export async function orErrorScreen<T>(
  context: BuildContext,
  request: Result<T> | Promise<Result<T>>,
): Promise<T> {
  const answer = await request;
  if (answer.ok) return answer.value;
  const { error } = answer;
  if (error.code === 'unAuthenticated') goToLogout(context);
  const { exception } = error;
  if (!(exception instanceof DirectRequestException)) throw error;
  const { statusCode, errorType } = exception;
  if (errorType === undefined) throw exception;
  // Whoever has gone on to another page gets a message there.
  const isShown = context.isCurrent;
  void context.push(ErrorRoute({ statusCode, errorType }));
  throw isShown ? new ShownException(exception) : exception;
}

/** Only logs, despite its name: the user stays, and the next start asks them to log in again. */
function goToLogout({ router }: BuildContext): void {
  console.debug(`triggered logout from: ${router.top?.route.name}`);
}
