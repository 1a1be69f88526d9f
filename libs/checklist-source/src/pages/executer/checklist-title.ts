import type { Daily } from '../../daily';
import { text } from '../../locales';

/** Undefined while it is loading. */
export function checklistTitle(checklist?: Pick<Daily, 'type' | 'name'>): string | undefined {
  if (checklist?.type === 'OPEN') return text('STORE_OPEN');
  if (checklist?.type === 'CLOSE') return text('STORE_CLOSE');
  return checklist?.type === 'CUSTOM' ? checklist.name : undefined;
}
