import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { recordFailure } from '@/shared/services/record_failure';
import { provider } from '@/state';
import { readTicketTable } from '../domain/required_tickets';

/** Kept, so that a fault in the configuration is reported once and not at each price. */
export const ticketTableProvider = provider(
  (ref) =>
    readTicketTable(ref.read(abTestConfigProvider).aiModelRequiredTickets, (error) =>
      recordFailure(ref, error),
    ),
  { name: 'ticketTableProvider', keepAlive: 'device' },
);
