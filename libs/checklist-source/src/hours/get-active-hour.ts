import { clock } from '@mobile/platform';
import type { Daily } from '../daily';
import { formatStoreHour } from './format-store-hour';
import { getChecklistValidHour } from './get-checklist-valid-hour';

interface ChecklistView extends Partial<Pick<Daily, 'createdAt' | 'state'>> {
  /** When the store opens or closes today, "HH:mm". */
  activeHour?: string;
  type: Daily['type'];
  /** The viewer revises it as the store's manager. */
  isManager?: boolean;
}

/** Where now stands in the hours in which a checklist may be worked on. */
export interface ActiveHour {
  /** The checklist's time has begun, today or on an earlier day. */
  active: boolean;
  /** It may be answered or revised now. */
  canDo: boolean;
  /** When its time begins and ends, and the time now: all "HH:mm" in the store. */
  init?: string;
  finish?: string;
  now: string;
  /** The checklist is today's. */
  sameDay: boolean;
}

/** A checklist without a readable date counts as today's. */
const isToday = (createdAt = ''): boolean =>
  Number.isNaN(Date.parse(createdAt)) || clock.isToday(createdAt);

export function getActiveHour(viewed: ChecklistView): ActiveHour {
  const { initialHour, finalHour } = getChecklistValidHour(viewed.activeHour, viewed.type);
  const init = initialHour && formatStoreHour(initialHour);
  const end = finalHour && formatStoreHour(finalHour);
  // Hours past midnight belong to the next day, when the checklist is over.
  const finish = init && end && end < init ? '23:59' : end;
  const now = formatStoreHour(clock.today());
  const sameDay = isToday(viewed.createdAt);
  const isOpen = !!init && !!finish && init <= now && now <= finish;
  return {
    active: !sameDay || (!!init && now >= init),
    canDo: canWork(viewed, sameDay, isOpen),
    init,
    finish,
    now,
    sameDay,
  };
}

/** The hours are for answering. The revision may go on all day, and the store's manager may also end it later. */
function canWork({ state, isManager }: ChecklistView, sameDay: boolean, isOpen: boolean): boolean {
  if (state === 'REVISION' && isManager) return true;
  if (state === 'FINISHED') return false;
  return sameDay && (state === 'REVISION' || isOpen);
}
