import type { ApprovalKindSettings, Localize } from '../kind/approval-kind-settings';
import { joinTexts, wholeNumber } from './formats';

/** The kind's short name and the document's number, for kinds whose documents have one. */
export function titleOf<Approval extends object>(
  { number, hidesZeros }: Pick<ApprovalKindSettings<Approval>, 'number' | 'hidesZeros'>,
  approval: Approval,
  localize: Localize,
): string | undefined {
  if (!number) return undefined;
  const received = number(approval);
  return joinTexts(localize('MENU_TITLE_SHORT'), hidesZeros ? wholeNumber(received) : received);
}
