import { isInForeground, onResume } from '../app_life';
import { onEveryRequest, type RequestListener } from '../launch_fragment';
import { Listeners, type Unsubscribe } from '../listeners';
import type { SecureStore } from '../secure_store';
import { inShell } from '../shell';
import { openWebSocket, type WebSocketChannel } from '../web_socket';
import { answeredText, type CloudSettings, postToCloud } from './cloud_service';
import { createShellPush } from './shell_push';

export interface PushMessage {
  readonly data: Readonly<Record<string, string>>;
  readonly notification?: { readonly title: string; readonly body: string };
}

export type PushPermission = 'granted' | 'denied' | 'undecided';

export interface Push {
  /**
   * This installation's address for push messages; undefined if the device has no push messaging. A
   * phone may take long to get it, or never do.
   */
  token(): Promise<string | undefined>;
  /** Whether the user has to allow notifications before they can show. */
  needsPermission(): Promise<boolean>;
  requestPermission(): Promise<PushPermission>;
  /** Messages that arrive while the client is in the background. */
  onBackgroundMessage(handler: (message: PushMessage) => void): Unsubscribe;
  /** Notifications that the user taps, starting with the one that opened the client. */
  onOpened(listener: RequestListener<PushMessage>): Unsubscribe;
}

export function createPush(settings: CloudSettings, secureStore: SecureStore): Push {
  return inShell() ? createShellPush() : new BrowserPush(settings, secureStore);
}

const tokenKey = 'pushToken';
const reconnectDelay = 15_000;

/**
 * Push messages in a browser. They arrive over a connection of the page, so only while the client
 * is open in some tab. Notifications stay visible after that, and a tap on one opens the client
 * again.
 */
class BrowserPush implements Push {
  readonly #settings: CloudSettings;
  readonly #secureStore: SecureStore;
  readonly #background = new Listeners<PushMessage>();
  #token: Promise<string> | undefined;
  #channel: WebSocketChannel | undefined;
  #reconnecting: ReturnType<typeof setTimeout> | undefined;

  constructor(settings: CloudSettings, secureStore: SecureStore) {
    this.#settings = settings;
    this.#secureStore = secureStore;
  }

  token(): Promise<string> {
    this.#token ??= this.#readToken().catch((error) => {
      this.#token = undefined;
      throw error;
    });
    return this.#token;
  }

  async needsPermission(): Promise<boolean> {
    return 'Notification' in globalThis && Notification.permission === 'default';
  }

  async requestPermission(): Promise<PushPermission> {
    if (!('Notification' in globalThis)) return 'undecided';
    const answer = await Notification.requestPermission();
    return answer === 'default' ? 'undecided' : answer;
  }

  onBackgroundMessage(handler: (message: PushMessage) => void): Unsubscribe {
    // An installation without a token has not asked for messages yet.
    void this.#secureStore.read(tokenKey).then((held) => held && this.token());
    return this.#background.add(handler);
  }

  onOpened(listener: RequestListener<PushMessage>): Unsubscribe {
    const open = (data: string) => listener({ data: readData(data) });
    const openFromWorker = ({ data }: MessageEvent<string>) => open(data);
    navigator.serviceWorker?.addEventListener('message', openFromWorker);
    const stopRequests = onEveryRequest('push', open);
    return () => {
      navigator.serviceWorker?.removeEventListener('message', openFromWorker);
      stopRequests();
    };
  }

  async #readToken(): Promise<string> {
    let token = await this.#secureStore.read(tokenKey);
    if (!token) {
      const { platform } = this.#settings;
      const answer = await postToCloud(this.#settings, 'push/token', { platform });
      token = answeredText(answer, 'token');
      await this.#secureStore.write(tokenKey, token);
    }
    const address = this.#addressFor(token);
    this.#connect(address);
    // The service sends messages to the newest connection, so the tab that was used last opens a
    // new one. That also replaces a connection that has silently died while the phone slept.
    onResume(() => this.#connect(address));
    return token;
  }

  #addressFor(token: string): string {
    const host = this.#settings.cloudHost.replace(/^http/, 'ws');
    return `${host}/cloud/push?token=${encodeURIComponent(token)}`;
  }

  #connect(address: string): void {
    clearTimeout(this.#reconnecting);
    this.#channel?.close();
    this.#channel = openWebSocket(address, {
      onMessage: (data) => this.#receive(JSON.parse(data as string)),
      onEnd: () => {
        this.#reconnecting = setTimeout(() => this.#connect(address), reconnectDelay);
      },
    });
  }

  #receive(message: PushMessage): void {
    if (isInForeground()) return;
    this.#background.emit(message);
    void showNotification(message);
  }
}

async function showNotification({ data, notification }: PushMessage): Promise<void> {
  if (!notification || !('Notification' in globalThis)) return;
  const { serviceWorker } = navigator;
  if (!serviceWorker || Notification.permission !== 'granted') return;
  // Phones show notifications only from a service worker. It also handles taps when no page is
  // open.
  await serviceWorker.register('/notification_worker.js');
  const worker = await serviceWorker.ready;
  const { title, body } = notification;
  await worker.showNotification(title, { body, data: JSON.stringify(data) });
}

/** Anybody can write the address that this data may come from, so only valid fields are taken. */
function readData(text: string): PushMessage['data'] {
  try {
    const entries = Object.entries<unknown>(JSON.parse(text) ?? {});
    return Object.fromEntries(
      entries.filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
    );
  } catch {
    return {};
  }
}
