import { afterEach, beforeEach, expect, test } from 'vitest';
import { checkUrlExist } from '@/shared/data/check_url_exist';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { s3Converter } from './s3_converter';

let client: TestClient;

beforeEach(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

test.each([
  ['cat.PNG', false, 'image/png'],
  ['cat.webp', true, 'image/webp'],
  ['cat.heic', false, 'image/jpeg'],
])(
  'the picture %s is kept under the address that comes back',
  async (name, isBeforeSignup, type) => {
    const file = new File(['picture'], name);
    const address = await s3Converter(client.context, client.ref, file, { isBeforeSignup });
    expect(client.requests('/s3convert/')).toMatchObject([
      {
        authorization: isBeforeSignup ? undefined : 'access token of member@example.com',
        files: { image: { name, type, size: 7 } },
      },
    ]);
    expect(await checkUrlExist(address)).toBe(true);
    expect(await checkUrlExist(`${address}.webp`)).toBe(false);
  },
);

test('an empty file is not sent', async () => {
  const empty = new File([], 'cat.png');
  await expect(s3Converter(client.context, client.ref, empty)).rejects.toThrow(
    'ファイルの読み込みに失敗しました',
  );
  expect(client.requests('/s3convert/')).toEqual([]);
  expect(await checkUrlExist('')).toBe(false);
});
