import { parseTypedNumber } from '@mobile/platform';
import type { IClearance } from './clearance';
import { answerIn, followUpsOf } from './questions';

/** What the user has typed beside the answers. The device keeps it until the task is closed. */
export interface Typed {
  /** What else was done. */
  action: string;
  /** How many are on the shelf. Asked for products that are on clearance again. */
  shelfQuantity: string;
}

export const NOTHING_TYPED: Typed = { action: '', shelfQuantity: '' };

const SHORTEST_ACTION = 5;

const amountOf = ({ shelfQuantity }: Typed): number => parseTypedNumber(shelfQuantity) ?? 0;

/**
 * Whether the task can be closed. If no other task follows from the answers, the user has to say what was done.
 *
 * @param address the page's address, which has the answers
 */
export const isComplete = (task: IClearance, address: URLSearchParams, typed: Typed): boolean =>
  (!task.is_repeated || amountOf(typed) > 0) &&
  (followUpsOf(address).length > 0 || typed.action.length >= SHORTEST_ACTION);

/** The task with the answer in it. */
export function withProof(
  task: IClearance,
  address: URLSearchParams,
  typed: Typed,
  picture?: string,
): IClearance {
  const asked = followUpsOf(address);
  return {
    ...task,
    create_ae_task: asked.includes('ae'),
    create_rg_task: asked.includes('rg'),
    create_ee_task: asked.includes('ee'),
    create_sap_task: asked.includes('sap'),
    ...(typed.action && { justification: typed.action, reason: 'Outro ação' }),
    ...(task.is_repeated && { shelf_qty: amountOf(typed) }),
    product_was_gondola: answerIn(address, 'rg') === true,
    picture,
  };
}
