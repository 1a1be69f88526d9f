import type { Sandbox } from '../../sandbox';

export interface LongList {
  address: string;
  /** The text of the button that opens the list. */
  buttonText: string;
  /** A text that only the rows of the list show. */
  rowText: string;
}

/** The lists of 1,000 rows that are compared: restocking tasks (`rg`) in the app, plain texts on the page shell. */
export const LONG_LISTS: Record<'app' | 'pageShell', LongList> = {
  app: { address: '/task/rg/list/sections', buttonText: 'Padaria', rowText: 'EAN ' },
  pageShell: { address: '/', buttonText: 'Lista', rowText: 'Linha 1' },
};

/** Puts all open tasks of the store into the app's list, to which the service sends 1,000 at most. */
export function fillRestockingList(app: Sandbox): void {
  for (const task of app.tasks({ store: 'B031', state: 'PENDING' })) {
    app.colleague.updateTask(task, { type: 'rg', section: 'PADARIA' });
  }
}
