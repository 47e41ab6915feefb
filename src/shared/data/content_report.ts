import { preferenceProvider } from '@/shared/config/preference_provider';
import { documentsProvider } from '@/shared/services/device_providers';
import { formatDate } from '@/shared/utils/dates';
import type { Ref } from '@/state';

type ReportType = 'user' | 'post' | 'comment';

export interface ContentReport {
  readonly type: ReportType;
  /** The reported picture, or the user name if a person is reported. */
  readonly pictureId?: number | string | undefined;
  /** The author of the reported comment. */
  readonly username?: string | undefined;
  readonly commentId?: number | undefined;
  readonly reason: string;
  /** The user name of the person who reports. */
  readonly reporter: string;
}

/** The number of reports that a device may send per day. */
export const reportLimit = 10;

/** Counts an attempt for today and resolves with whether it may be sent. */
export async function mayReportToday(ref: Ref): Promise<boolean> {
  const preferences = ref.read(preferenceProvider);
  const key = `report${formatDate(new Date(), 'yyyyMMdd')}`;
  const count = (preferences.getInt(key) ?? 0) + 1;
  await preferences.set(key, count);
  return count <= reportLimit;
}

/** Missing values are sent as the text "null", which the moderation tools expect. */
export async function sendReport(ref: Ref, report: ContentReport): Promise<void> {
  await ref.read(documentsProvider).add('UserReport', {
    picture_id: report.pictureId ?? null,
    comment_id: String(report.commentId ?? null),
    username: String(report.username ?? null),
    type: report.type,
    reason: report.reason,
    reporter: report.reporter,
  });
}
