/*
 * Makes the requests about the link between an account and X. Each function reads the HTTP client
 * from the ref, runs the call inside resultOf and hands back a Result with the parsed answer.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { flagAt, integerAt, optionalIntegerAt, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { NetworkException } from '@/shared/network/network_exception';
import type { Ref } from '@/state';
import type { ConnectXSettingData } from '../domain/connect_x_setting_data';

/**
 * The same path serves reading the link, starting it and removing it; only the HTTP method
 * differs.
 */
const linkPath = 'x/link/';

/**
 * Callers must check kind first, because only 'address' carries a url.
 */
export type XAuthorization =
  { readonly kind: 'address'; readonly url: string } | { readonly kind: 'alreadyLinked' };

export function requestXLink(ref: Ref): Promise<Result<ConnectXSettingData>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    const answer = await client.get(linkPath);
    // The flag is read as required and the count as optional, so an answer without post_count
    // still gives a valid result, with postCount undefined.
    return {
      isLinkSuccess: flagAt(answer, 'is_link_success'),
      postCount: optionalIntegerAt(answer, 'post_count'),
    };
  });
}

export function requestXDisconnect(ref: Ref): Promise<Result<unknown>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(() => client.delete(linkPath));
}

export function requestXAppPostCount(ref: Ref): Promise<Result<number>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => integerAt(await client.get('x/post-count/'), 'post_count'));
}

/** Requests the address of the page on which X asks its user to allow the link. */
export function requestXAuthorization(ref: Ref): Promise<Result<XAuthorization>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf<XAuthorization>(async () => {
    try {
      return {
        kind: 'address',
        url: textAt(await client.post(linkPath, { requestBody: {} }), 'url'),
      };
    } catch (error) {
      // Status 409 means that the link already exists, which is a normal outcome for the caller
      // and not an error.
      if (error instanceof NetworkException && error.statusCode === 409) {
        return { kind: 'alreadyLinked' };
      }
      // Other errors go on to resultOf, as they do in the functions above.
      throw error;
    }
  });
}
