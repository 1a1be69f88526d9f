import type { ITask } from '@mobile/ondra-br-common-components';
import type { Fact } from './Facts';

/** A task about a product of which customers asked for more than they got. */
export interface IUndelivered extends ITask {
  /** How much was sold, and how much of the orders wasn't delivered. */
  qty_sale?: number;
  qtd_undelivered?: number;
  /** Visits of online shoppers. */
  lost_sales?: number;
}

const ONLINE_ORIGINS = ['FRC', 'FRCC'];

/** Only online orders have shoppers, and each order came from one visit at least. */
export const onlineVisitsFact = (task?: IUndelivered): Fact => ({
  label: 'Qtd visitas shopper',
  value: ONLINE_ORIGINS.includes(task?.origin ?? '') ? (task?.lost_sales ?? 1) : undefined,
});
