/*
 * Reads the four refunded amounts, which must all be present, and cuts off fractions toward zero,
 * so 2.9 counts as 2.
 */
import { type JsonMap, numberAt } from '@/shared/model/json';
import type { RefundHistory } from '../domain/refund_history';

export function readRefundHistory(json: JsonMap): RefundHistory {
  return {
    totalExp: Math.trunc(numberAt(json, 'total_exp')),
    totalSuper: Math.trunc(numberAt(json, 'total_super')),
    totalGoogleSuper: Math.trunc(numberAt(json, 'total_google_super')),
    totalDaily: Math.trunc(numberAt(json, 'total_daily')),
  };
}
