import type { TypedLists } from '../workflow/typed-lists';

/** The tabs of the lists. `rin` is the services' name for negative stock. */
export type ListType = 'pending' | 'returned' | 'rin';

/** The list that each tab shows. */
export const LIST_OF: Record<ListType, keyof TypedLists> = {
  pending: 'pending',
  returned: 'returned',
  rin: 'negative',
};
