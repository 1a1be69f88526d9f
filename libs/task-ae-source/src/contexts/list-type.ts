import type { TasksByTab } from '../workflow/group-by-tab';

/** The tabs of the lists. `rin` is the services' name for negative stock. */
export type ListType = 'pending' | 'returned' | 'rin';

export const LIST_OF_TAB: Record<ListType, keyof TasksByTab> = {
  pending: 'pending',
  returned: 'returned',
  rin: 'negative',
};
