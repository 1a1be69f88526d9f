import { parseTypedNumber } from '@mobile/platform';
import type { IClearance } from './clearance';
import { getAnswer, getFollowUps, type ShelfAnswers } from './questions';

/** What the user has typed beside the answers. The device keeps it until the task is closed. */
export interface TypedProof {
  /** What else was done. */
  action: string;
  /** How many are on the shelf. Asked for products on clearance again. */
  shelfQuantity: string;
}

export const NOTHING_TYPED: TypedProof = { action: '', shelfQuantity: '' };

/** How many characters the user's own action needs. */
export const MIN_ACTION_LENGTH = 5;

const parseShelfQuantity = ({ shelfQuantity }: TypedProof): number =>
  parseTypedNumber(shelfQuantity) ?? 0;

/**
 * Whether enough is typed to close the task; the photo is there by then. If no other task follows from the answers, the
 * user has to say what was done.
 */
export const isComplete = (task: IClearance, answers: ShelfAnswers, typed: TypedProof): boolean =>
  (!task.is_repeated || parseShelfQuantity(typed) > 0) &&
  (getFollowUps(answers).length > 0 || typed.action.length >= MIN_ACTION_LENGTH);

/** The task with the answer in it. */
export function withProof(
  task: IClearance,
  answers: ShelfAnswers,
  typed: TypedProof,
  photoName?: string,
): IClearance {
  const followUps = getFollowUps(answers);
  return {
    ...task,
    create_ae_task: followUps.includes('ae'),
    create_rg_task: followUps.includes('rg'),
    create_ee_task: followUps.includes('ee'),
    create_sap_task: followUps.includes('sap'),
    ...(typed.action && { justification: typed.action, reason: 'Outro ação' }),
    ...(task.is_repeated && { shelf_qty: parseShelfQuantity(typed) }),
    // The question that may lead to restocking (`rg`) is whether the product is on its shelf.
    product_was_gondola: getAnswer(answers, 'rg') === true,
    picture: photoName,
  };
}
