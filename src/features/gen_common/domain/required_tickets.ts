import { isJsonMap } from '@/shared/model/json';

/** The tickets that one picture costs, by the AI model's id. */
type TicketTable = ReadonlyMap<string, number>;

/** The price of one picture of a model in tickets: 0 if it is free, 1 if the model isn't listed. */
export function requiredTickets(
  table: TicketTable,
  modelId: number | undefined,
  priceInDiamonds: number,
): number {
  return priceInDiamonds < 1 ? 0 : (table.get(`${modelId}`) ?? 1);
}

/** Leaves out, and reports, what is no whole number. */
export function readTicketTable(configured: string, report: (error: Error) => void): TicketTable {
  const table = new Map<string, number>();
  for (const [modelId, count] of Object.entries(parsed(configured))) {
    if (Number.isInteger(count) && count >= 0) table.set(modelId, count);
    else report(new TypeError(`ai_model_required_tickets: no whole number for model ${modelId}`));
  }
  return table;
}

function parsed(configured: string): object {
  try {
    const table: unknown = JSON.parse(configured);
    return isJsonMap(table) ? table : {};
  } catch {
    return {};
  }
}
