import { ELCMPriceType, type ITask } from '@mobile/ondra-br-common-components';
import { hasPriceType } from '@mobile/task-kind';

type Price = number | null | undefined;

/** The tills have new prices for a product, whose shelf is to say the same. */
export interface IPriceAudit extends ITask {
  /** Those whose price is another now. */
  price_types?: (number | string)[];
  price_pdv_current_old?: Price;
  price_pdv_current_new?: Price;
  price_pdv_apd_old?: Price;
  price_pdv_apd_new?: Price;
  price_pdv_club_old?: Price;
  price_pdv_club_new?: Price;
  is_promo?: boolean;
  is_inactive?: boolean;
  is_OF3?: boolean;
  /** What the store answered, whether or not a task came of it. */
  create_new_rg_task?: boolean;
  create_new_ee_task?: boolean;
  is_label_wright?: boolean;
}

/** The first price that the task tells, before and after the change. */
export const leadingPrices = (task: IPriceAudit) => ({
  old: task.price_pdv_current_old ?? task.price_pdv_apd_old ?? task.price_pdv_club_old ?? undefined,
  new: task.price_pdv_current_new ?? task.price_pdv_apd_new ?? task.price_pdv_club_new ?? undefined,
});

export interface ChangedPrice {
  label: string;
  old: Price;
  new: Price;
}

/** One for each kind of price that has changed. The first stands for the others: there is always one. */
export function changedPrices(task: IPriceAudit): ChangedPrice[] {
  const prices = [
    {
      type: ELCMPriceType.NORMAL,
      label: 'Preço Padrão',
      old: task.price_pdv_current_old,
      new: task.price_pdv_current_new,
    },
    {
      type: ELCMPriceType.APD,
      label: 'Preço APD',
      old: task.price_pdv_apd_old,
      new: task.price_pdv_apd_new,
    },
    {
      type: ELCMPriceType.CLUB,
      label: 'Preço Clube',
      old: task.price_pdv_club_old,
      new: task.price_pdv_club_new,
    },
  ];
  const changed = prices.filter(({ type }) => hasPriceType(task, type));
  return changed.length > 0 ? changed : prices.slice(-1);
}
