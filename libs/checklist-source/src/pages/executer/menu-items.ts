import type { Daily } from '../../daily';
import { formatStoreHour } from '../../hours/format-store-hour';
import { getChecklistValidHour } from '../../hours/get-checklist-valid-hour';
import type { StoreHours } from '../../hours/get-store-hours';
import { checklistTitle } from './checklist-title';

/** A card for one of today's checklists. */
export interface MenuItem {
  title: string;
  /** The checklist's id. */
  route: string;
  taskCounter?: number;
  subLabel: string;
  disabled: boolean;
}

/** For checklists that are still open. One whose time hasn't come, or has passed, can't be tapped. */
export const menuItems = (checklists: Daily[], hours: StoreHours = {}): MenuItem[] =>
  checklists.flatMap((checklist) => {
    const { _id, type, state, pending } = checklist;
    if (state !== 'STARTING' || !type) return [];
    const validHour = getChecklistValidHour(
      type === 'OPEN' ? hours.hojeInicio : hours.hojeFim,
      type,
    );
    const disabled = type !== 'CUSTOM' && !validHour.isValid;
    return {
      title: checklistTitle(checklist) ?? '',
      route: _id,
      taskCounter: !disabled && pending > 0 ? pending : undefined,
      subLabel: subLabelOf(checklist, disabled, validHour.initialHour),
      disabled,
    };
  });

function subLabelOf({ type, completed }: Daily, disabled: boolean, initialHour?: Date): string {
  if (type === 'CUSTOM') return '';
  if (!disabled) return completed === 0 ? 'Por começar' : 'Em progresso';
  // When today's hours are over, this still names their beginning.
  return initialHour
    ? `Disponivel às ${formatStoreHour(initialHour)} hrs`
    : 'O horário da loja não está disponível';
}
