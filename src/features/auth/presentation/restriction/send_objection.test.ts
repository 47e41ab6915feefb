/*
 * Runs sendObjection against a test client whose document service is a mock and whose overlay only
 * records the message of each toast. Date is frozen and a member signed in before each test, while
 * the mocks and the recorded toasts are emptied after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { documentsProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { testContext } from '@/testing/test_context';
import { sendObjection } from './send_objection';

const add = vi.fn(async (_collection: string, _fields: object) => 'id');
const close = vi.fn();
const toasts: string[] = [];
let client: TestClient;

beforeEach(async () => {
  // Only Date is faked, so timers keep running. Months count from zero: this is 15 June 2026, one
  // minute before midnight, and the later jump to 16 June starts a new day.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 5, 15, 23, 59) });
  client = await startTestClient([override(documentsProvider, { add })]);
  await client.signIn('member@example.com');
});
afterEach(async () => {
  vi.useRealTimers();
  vi.clearAllMocks();
  toasts.length = 0;
  await client.close();
});

function send(email = 'hana@example.com', objection = 'I have only drawn clouds.') {
  const overlay = {
    insert(render: () => { props: { message: string } }) {
      toasts.push(render().props.message);
      return { close() {} };
    },
  };
  const context = testContext({ overlay, close });
  return sendObjection(context, client.ref, email, objection);
}

test('one appeal a day is stored, and one that fails does not use up the day', async () => {
  // Rejects a single call; the next one gets the default answer again.
  add.mockRejectedValueOnce(new Error('no connection'));
  await expect(send()).rejects.toThrow('no connection');
  expect(close).not.toHaveBeenCalled();

  await send();
  expect(add).toHaveBeenLastCalledWith('Objection', {
    メールアドレス: 'hana@example.com',
    内容: 'I have only drawn clouds.',
    ID: 'hana_draws',
  });
  expect(close).toHaveBeenCalledOnce();
  await send();
  vi.setSystemTime(new Date(2026, 5, 16));
  await send();
  // Four sends leave three toasts and three calls: the first fails before its toast, the third is
  // refused before the store is called.
  expect(toasts).toEqual([en.feedbackSubmitted, en.limitPosting('1'), en.feedbackSubmitted]);
  expect(add).toHaveBeenCalledTimes(3);
});

// The first row fixes the order: a malformed address is told before an empty text.
test.each([
  ['hana@', '', en.invalidMail],
  ['hana@example.com', '', en.emptyContents],
  ['', 'I have only drawn clouds.', en.pleaseEnterEmail],
])('"%s" with "%s" is refused', async (email, objection, message) => {
  await send(email, objection);
  expect(toasts).toEqual([message]);
  expect(add).not.toHaveBeenCalled();
});
