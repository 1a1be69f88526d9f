import type { IStore } from '@mobile/ondra-br-common-components';
import { canChangePrice, hasStockAndLabelTasks } from '@mobile/task-kind';

/** What the user may ask for beside the answer: a stock adjustment (`ae`), a new price (`sap`) or a label (`ee`). */
export type FollowUpCode = 'ae' | 'sap' | 'ee';

interface FollowUpOption {
  value: FollowUpCode;
  label: string;
  isOffered(store?: Partial<IStore>): boolean;
}

const OPTIONS: FollowUpOption[] = [
  { value: 'ae', label: 'Ajuste de estoque', isOffered: hasStockAndLabelTasks },
  { value: 'sap', label: 'Alteração de preço', isOffered: canChangePrice },
  { value: 'ee', label: 'Emissão de etiqueta', isOffered: hasStockAndLabelTasks },
];

export const getFollowUpOptions = (store?: Partial<IStore>): FollowUpOption[] =>
  OPTIONS.filter(({ isOffered }) => isOffered(store));

/**
 * The end of "Será solicitado o reabastecimento da gôndola…". Labels follow, too, but the sentence has no words for
 * them.
 */
export function getFollowUpsText(codes: FollowUpCode[]): string {
  const [adjustment, price] = [codes.includes('ae'), codes.includes('sap')];
  if (adjustment && price) {
    return ', ajuste de estoque e redirecionado para efetuar a solicitação de alteração de preço!';
  }
  if (adjustment) return ' e ajuste de estoque!';
  return price ? ' e redirecionado para efetuar a solicitação de alteração de preço!' : '!';
}
