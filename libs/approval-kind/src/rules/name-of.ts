import type { ApprovalKindSettings } from '../kind/approval-kind-settings';
import { dropLeadingZeros, textOf } from './formats';

type Naming<Approval extends object> = Pick<ApprovalKindSettings<Approval>, 'name'>;

/** "Pedido ∙ 42", for kinds whose documents have a number. */
export function titleOf<Approval extends object>({ name }: Naming<Approval>, approval: Approval) {
  if (!name) return undefined;
  const number = name.number(approval);
  return `${name.noun} ∙ ${name.hidesLeadingZeros ? dropLeadingZeros(number) : textOf(number)}`;
}

/** "Pedido 0042", for questions about money: with the number as the service gave it. */
export const nameOf = <Approval extends object>({ name }: Naming<Approval>, approval: Approval) =>
  name ? `${name.noun} ${textOf(name.number(approval))}` : '';

/** Names a document in a sentence, by its number or, without one, its heading. */
export const labelOf = <Approval extends object>(
  settings: Naming<Approval> & Pick<ApprovalKindSettings<Approval>, 'dialogTitle'>,
  approval: Approval,
) => nameOf(settings, approval) || (settings.dialogTitle?.(approval) ?? '');
