/*
 * Fetches the three lists of notifications: everything, comments and mentions. Each list has its
 * own reader for its entries, but all of them end up as `NormalNotification`. Reading runs inside
 * `resultOf` along with the request.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { countedIn, type JsonMap, listAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { NormalNotification } from '../domain/normal_notification';
import {
  readActivity,
  readCommentNotification,
  readMentionNotification,
} from './notification_response';

type Notifications = Promise<Result<readonly NormalNotification[]>>;

export function getAllNotifications(ref: Ref): Notifications {
  return resultOf(async () =>
    countedIn(await ref.read(appHttpClientProvider).get('notification/'), readActivity),
  );
}

export function getCommentNotifications(ref: Ref): Notifications {
  return resultOf(async () =>
    listAt(await latestOf(ref, 'notification/comments/'), 'comments', readCommentNotification),
  );
}

export function getMentionNotifications(ref: Ref): Notifications {
  return resultOf(async () =>
    listAt(await latestOf(ref, 'notification/mentions/'), 'mentions', readMentionNotification),
  );
}

/**
 * Comments and mentions are fetched by POST with the range in the body. Only one batch is
 * requested, starting at 0 with a number of 50; the values are strings and are sent without JSON
 * encoding.
 */
function latestOf(ref: Ref, path: string): Promise<JsonMap> {
  return ref
    .read(appHttpClientProvider)
    .post(path, { requestBody: { start: '0', number: '50' }, enableJsonEncode: false });
}
