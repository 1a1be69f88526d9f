import type { Daily } from '../daily';
import { routes } from '../routes';

/** The home's card for checklists: how many still lack answers today, and how many don't. */
export function checklistCard(checklists: Pick<Daily, 'state'>[]) {
  const open = checklists.filter(({ state }) => state === 'STARTING').length;
  const done = checklists.length - open;
  return {
    title: 'Central de Checklist',
    route: routes.menu,
    icon: 'wardrobe-neutral',
    pending: open || undefined,
    finished: done || undefined,
    percent: checklists.length && (done * 100) / checklists.length,
  };
}
