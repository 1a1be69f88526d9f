import type { Sandbox } from '../../sandbox';

export interface LongList {
  address: string;
  /** Opens it. */
  button: string;
  /** What only its rows show. */
  row: string;
}

export const LIST: Record<'app' | 'shell', LongList> = {
  app: { address: '/task/rg/list/sections', button: 'Padaria', row: 'EAN ' },
  shell: { address: '/', button: 'Lista', row: 'Linha 1' },
};

/** Makes one list of all open tasks of the store, as long as the service gives one. */
export function fillList(app: Sandbox): void {
  for (const task of app.tasks({ store: 'B031', state: 'PENDING' })) {
    app.colleague.change(task, { type: 'rg', section: 'PADARIA' });
  }
}
