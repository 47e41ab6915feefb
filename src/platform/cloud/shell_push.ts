import { registerPlugin } from '@capacitor/core';
import { devicePlatform } from '../app_info';
import { isInForeground } from '../app_life';
import { hasPlugin, type ListenablePlugin, listenToPlugin } from '../shell';
import type { Push, PushMessage, PushPermission } from './push';

interface PushNotificationsPlugin extends ListenablePlugin {
  register(): Promise<void>;
  requestPermissions(): Promise<{ receive: string }>;
}

interface DevicePlugin {
  getInfo(): Promise<{ androidSDKVersion?: number }>;
}

interface ShellNotification {
  readonly title?: string;
  readonly body?: string;
  readonly data: PushMessage['data'];
}

const notifications = registerPlugin<PushNotificationsPlugin>('PushNotifications');
const device = registerPlugin<DevicePlugin>('Device');

/** Later Android versions ask the user before an application may show notifications. */
const lastAndroidThatNeverAsks = 31;

const noPush: Push = {
  token: async () => undefined,
  needsPermission: async () => false,
  requestPermission: async () => 'undecided',
  onBackgroundMessage: () => () => {},
  onOpened: () => () => {},
};

/** The phone's own push messages, which arrive whether the client is running or not. */
export function createShellPush(): Push {
  if (!hasPlugin('PushNotifications')) return noPush;
  return {
    token: readToken,
    async needsPermission() {
      if (devicePlatform() !== 'android') return true;
      const { androidSDKVersion = 0 } = await device.getInfo();
      return androidSDKVersion > lastAndroidThatNeverAsks;
    },
    async requestPermission(): Promise<PushPermission> {
      const { receive } = await notifications.requestPermissions();
      return receive === 'granted' || receive === 'denied' ? receive : 'undecided';
    },
    onBackgroundMessage(handler) {
      return listenToPlugin<ShellNotification>(
        notifications,
        'pushNotificationReceived',
        ({ data }) => {
          if (!isInForeground()) handler({ data });
        },
      );
    },
    onOpened(listener) {
      return listenToPlugin<{ notification: ShellNotification }>(
        notifications,
        'pushNotificationActionPerformed',
        ({ notification }) => listener({ data: notification.data }),
      );
    },
  };
}

function readToken(): Promise<string | undefined> {
  return new Promise((resolve, reject) => {
    const finish = (token?: string) => {
      stopToken();
      stopError();
      resolve(token);
    };
    const stopToken = listenToPlugin<{ value: string }>(notifications, 'registration', (answer) =>
      finish(answer.value),
    );
    const stopError = listenToPlugin(notifications, 'registrationError', () => finish());
    notifications.register().catch(reject);
  });
}
