import { isJsonMap } from '@/shared/model/json';

/** The tickets that one picture of a model costs. A free picture costs none, an unlisted model one. */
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
