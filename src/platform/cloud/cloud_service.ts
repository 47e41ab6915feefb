export interface CloudSettings {
  /** Scheme, host and port of the cloud services, without a slash at the end. */
  readonly cloudHost: string;
  readonly platform: string;
}

export interface PostOptions {
  /** Lets the request outlive the page that sends it. */
  readonly keepalive?: boolean;
}

export async function postToCloud(
  { cloudHost }: CloudSettings,
  path: string,
  body: unknown,
  options: PostOptions = {},
): Promise<unknown> {
  const answer = await fetch(`${cloudHost}/cloud/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
    ...options,
  });
  if (!answer.ok) throw new Error(`The cloud service answered ${answer.status} to ${path}`);
  const text = await answer.text();
  return text === '' ? undefined : JSON.parse(text);
}

/** The text that an answer must hold: without it, something else than the service has answered. */
export function answeredText(answer: unknown, key: string): string {
  const text: unknown = Object(answer)[key];
  if (typeof text !== 'string') throw new TypeError(`The cloud service answered without "${key}"`);
  return text;
}
