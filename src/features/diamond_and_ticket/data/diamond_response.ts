/*
 * Turns the service's answer into a balance: both diamond counts are required, while absent ticket
 * numbers become 0 held of 3.
 */
import { integerAt, type JsonMap, optionalIntegerAt } from '@/shared/model/json';
import type { Diamond } from '../domain/diamond';

export function readDiamond(json: JsonMap): Diamond {
  return {
    expDiamondCount: integerAt(json, 'exp'),
    superDiamondCount: integerAt(json, 'super'),
    hasTicketCount: optionalIntegerAt(json, 'ticket') ?? 0,
    maxTicketCount: optionalIntegerAt(json, 'ticket_max') ?? 3,
  };
}
