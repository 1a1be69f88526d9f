import type { TypedLists } from '../workflow/typed-lists';

/** The tabs of the lists. */
export type ListType = 'pending' | 'returned' | 'rin';

export const LIST_OF: Record<ListType, keyof TypedLists> = {
  pending: 'pending',
  returned: 'returned',
  rin: 'negative',
};
