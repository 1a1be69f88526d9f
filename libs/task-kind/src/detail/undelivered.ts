import type { ITask } from '@mobile/ondra-br-common-components';
import type { Fact } from './Facts';

/** Customers asked for more of the product than they got. */
export interface IUndelivered extends ITask {
  qty_sale?: number;
  qtd_undelivered?: number;
  /** Visits of online shoppers. */
  lost_sales?: number;
}

const ONLINE = ['FRC', 'FRCC'];

/** Only online orders have shoppers. */
export const shopperVisits = (task?: IUndelivered): Fact => ({
  label: 'Qtd visitas shopper',
  value: ONLINE.includes(task?.origin ?? '') ? (task?.lost_sales ?? 1) : undefined,
});
