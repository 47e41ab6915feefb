/*
 * Checks how a failed request gets the code and message of its refusal, from the status and a
 * sentence in the body.
 */
import { expect, test } from 'vitest';
import { failure, resultOf } from '@/shared/domain/result';
import { NetworkException } from './network_exception';
import { withRefusalCode } from './refusal';

/**
 * The order counts: "You are blocked" also contains "You are", so the longer sentence must come
 * first. Only the first entry is bound to a status, which is why 403 leaves it unnamed.
 */
const refusals = [
  ['limitExceeded', 'The limit is reached', 400],
  ['blockedUser', 'You are blocked'],
  ['ticketOver', 'You are'],
] as const;

test.each([
  [400, '{"detail":"The limit is reached."}', 'limitExceeded', 'systemError'],
  [403, '{"detail":"The limit is reached."}', 'unknown', 'systemError'],
  [500, '["You are blocked"]', 'blockedUser', 'blockedUser'],
  [400, '["You are late"]', 'ticketOver', 'systemError'],
])('%i %s is %s', async (status, body, code, message) => {
  const refused = await resultOf(() => Promise.reject(new NetworkException(body, status)));
  const named = await withRefusalCode(Promise.resolve(refused), refusals);
  expect(named).toEqual(failure(expect.objectContaining({ code, message })));
});
