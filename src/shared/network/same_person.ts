import { personalSignalProvider, type Ref } from '@/state';

/**
 * Wraps the steps of a request that belongs to one person. After a log-in or logout, a step never
 * settles: the request can't be repeated with the next person's token, and no code after it can
 * write into their state or show them an error.
 */
export function whileSamePerson(ref: Ref): <T>(step: Promise<T>) => Promise<T> {
  const personal = ref.read(personalSignalProvider);
  return (step) => step.finally(() => (personal.aborted ? new Promise(() => {}) : undefined));
}
