import { ELCMPriceType, type ITask } from '@mobile/ondra-br-common-components';
import { hasPriceType } from '@mobile/task-kind';

type Price = number | null | undefined;

/** A shelf is to be checked after the tills have got new prices for its product. */
export interface IPriceAudit extends ITask {
  /** The kinds of price that have changed: codes of `ELCMPriceType`. */
  price_types?: (number | string)[];
  price_pdv_current_old?: Price;
  price_pdv_current_new?: Price;
  price_pdv_apd_old?: Price;
  price_pdv_apd_new?: Price;
  price_pdv_club_old?: Price;
  price_pdv_club_new?: Price;
  is_promo?: boolean;
  /** As it was when the audit was raised. */
  is_inactive?: boolean;
  is_OF3?: boolean;
  /** The user's answers. They stand here even if no task was raised, because one was open or the store gets none. */
  create_new_rg_task?: boolean;
  create_new_ee_task?: boolean;
  /** Whether the label on the shelf was right. */
  is_label_wright?: boolean;
}

/** An audit's old and new price, each picked by itself: the normal one, else APD's, else the club's. */
export const mainPrices = (task: IPriceAudit) => ({
  old: task.price_pdv_current_old ?? task.price_pdv_apd_old ?? task.price_pdv_club_old ?? undefined,
  new: task.price_pdv_current_new ?? task.price_pdv_apd_new ?? task.price_pdv_club_new ?? undefined,
});

export interface ChangedPrice {
  label: string;
  old: Price;
  new: Price;
}

/** If only VORN35 has changed, which has no price here, the club's takes its place. */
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
