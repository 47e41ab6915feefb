export interface CloudSettings {
  /** The origin of the cloud services, without a trailing slash. */
  readonly cloudHost: string;
  readonly platform: string;
}

export interface PostOptions {
  /** Lets the request finish after the page has closed. */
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

/**
 * Reads a text that every valid answer contains. Without it, the answer came from something else.
 */
export function answeredText(answer: unknown, key: string): string {
  const text: unknown = Object(answer)[key];
  if (typeof text !== 'string') throw new TypeError(`The cloud service answered without "${key}"`);
  return text;
}
