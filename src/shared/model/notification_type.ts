/** The kinds of push messages, by the text that the backend sends. */
const types = {
  'add-notification-to-user': 'addNotification',
  'reply-from-character': 'replyFromCharacter',
} as const;

export type NotificationType = (typeof types)[keyof typeof types] | 'unknown';

export function notificationTypeFrom(text: string): NotificationType {
  return Object.hasOwn(types, text) ? types[text as keyof typeof types] : 'unknown';
}
