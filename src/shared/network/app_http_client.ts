/*
 * Sends the repositories' REST calls with the access token of the current session. The methods
 * named after HTTP verbs go through `#read`, which turns a status outside 200 to 299 into an
 * exception, and then decode the body. Below them, `request` loads the token, sends, and handles a
 * 401 by one renewal and one more attempt. Callers that use `request` directly get the other
 * statuses back as answers.
 */
import { apiHostProvider } from '@/shared/config/hosts';
import { AppException } from '@/shared/domain/app_exception';
import { type JsonMap, jsonList, jsonMap } from '@/shared/model/json';
import { provider, type Ref } from '@/state';
import type { HttpAnswer } from './http_answer';
import { NetworkException } from './network_exception';
import { whileSamePerson } from './same_person';
import { type HttpRequest, type Method, send } from './send';
import { currentCredentialProvider } from './session';

export interface BodyOptions {
  readonly requestBody?: JsonMap;
  /** False sends the body as form fields instead. */
  readonly enableJsonEncode?: boolean;
}

/**
 * The REST client of the repositories. Paths have no leading slash. If the session has expired, it
 * is renewed once and the request is sent again; any other failing status throws a
 * `NetworkException`.
 */
export class AppHttpClient {
  constructor(
    private readonly apiHost: string,
    private readonly ref: Ref,
  ) {}

  /**
   * The overloads tie the return type to `returnList`, so callers needn't check which of the two
   * shapes they got.
   */
  get(path: string, options: { readonly returnList: true }): Promise<readonly unknown[]>;
  get(path: string, options?: { readonly returnList?: false }): Promise<JsonMap>;
  async get(path: string, { returnList = false } = {}): Promise<JsonMap | readonly unknown[]> {
    const body = await this.#read(path, { method: 'GET' });
    // `JSON.parse` throws for an empty text, so an answer without a body has to be caught first.
    // It counts as an empty list or object.
    if (body === '') return returnList ? [] : {};
    const json: unknown = JSON.parse(body);
    return returnList ? jsonList(json) : jsonMap(json);
  }

  post(path: string, options?: BodyOptions): Promise<JsonMap> {
    return this.#change(path, 'POST', options);
  }

  put(path: string, requestBody: JsonMap): Promise<JsonMap> {
    return this.#change(path, 'PUT', { requestBody });
  }

  patch(
    path: string,
    requestBody: JsonMap,
    options?: Omit<BodyOptions, 'requestBody'>,
  ): Promise<JsonMap> {
    return this.#change(path, 'PATCH', { ...options, requestBody });
  }

  delete(path: string, options?: BodyOptions): Promise<JsonMap> {
    return this.#change(path, 'DELETE', options);
  }

  async #change(
    path: string,
    method: Method,
    { requestBody, enableJsonEncode = true }: BodyOptions = {},
  ): Promise<JsonMap> {
    const content = enableJsonEncode ? { json: requestBody ?? null } : { form: requestBody };
    const answer = await this.#read(path, { method, ...content });
    return answer === '' ? {} : jsonMap(JSON.parse(answer));
  }

  async #read(path: string, request: HttpRequest): Promise<string> {
    const { statusCode, body } = await this.request(path, request);
    if (statusCode < 200 || statusCode > 299) throw new NetworkException(body, statusCode);
    return body;
  }

  /** Returns the answer whatever its status, for callers that check the status or send a file. */
  async request(path: string, request: HttpRequest): Promise<HttpAnswer> {
    const session = this.ref.notifier(currentCredentialProvider);
    // Made once, before the session is first loaded, so that both attempts and the renewal between
    // them are held to the same person.
    const step = whileSamePerson(this.ref);
    // Loads the session anew each time, so the second attempt doesn't reuse the token from the
    // first. The token goes back with the answer, because `renew` is told which one was refused.
    const attempt = async () => {
      const { access } = await step(session.load());
      return { ...(await send(`${this.apiHost}/${path}`, { ...request, access })), access };
    };

    const answer = await step(attempt());
    if (answer.statusCode !== 401) return answer;
    // Throws even for callers that check the status themselves: after a failed renewal they get no
    // 401 answer.
    if ((await step(session.renew(answer.access))) !== 200) {
      throw new AppException({ message: 'systemError', code: 'unAuthenticated' });
    }
    // There is no loop: a second 401 is returned like any other status, and `#read` then throws it
    // as a `NetworkException`.
    return step(attempt());
  }
}

export const appHttpClientProvider = provider(
  (ref) => new AppHttpClient(ref.watch(apiHostProvider), ref),
  { name: 'appHttpClientProvider' },
);
