import { type JsonMap, numberAt, optionalTextAt, textAt } from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { OfficialNotification } from '../domain/official_notification';

export function readOfficialNotification(json: JsonMap): OfficialNotification {
  const time = textAt(json, 'time');
  parseDate(time);
  return {
    id: Math.trunc(numberAt(json, 'id')),
    titleEn: textAt(json, 'title_en'),
    titleJa: textAt(json, 'title_ja'),
    bodyEn: textAt(json, 'body_en'),
    bodyJa: textAt(json, 'body_ja'),
    linkEn: optionalTextAt(json, 'link_en') ?? '',
    linkJa: optionalTextAt(json, 'link_ja') ?? '',
    time,
  };
}
