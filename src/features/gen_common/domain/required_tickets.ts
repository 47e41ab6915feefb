import { isJsonMap } from '@/shared/model/json';

/** The price of one picture of a model in tickets: 0 if it is free, 1 if the model isn't listed. */
export function requiredTickets(
  configured: string,
  modelId: number | undefined,
  priceInDiamonds: number,
): number {
  if (priceInDiamonds < 1) return 0;
  const count = readTable(configured)[`${modelId}`] ?? 1;
  if (typeof count !== 'number' || !Number.isInteger(count)) {
    throw new TypeError('ai_model_required_tickets: expected whole numbers');
  }
  return count;
}

function readTable(configured: string): Readonly<Record<string, unknown>> {
  try {
    const table: unknown = JSON.parse(configured);
    return isJsonMap(table) ? table : {};
  } catch {
    return {};
  }
}
