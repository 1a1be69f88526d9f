import type { CSSProperties } from 'react';

/**
 * On a products page only the list scrolls. On low screens it keeps enough height for two products, and the page
 * scrolls after all.
 */
export const LIST_BODY: CSSProperties = {
  display: 'flex',
  flex: '1 1 0',
  flexDirection: 'column',
  gap: 'var(--gap-m)',
  minHeight: 320,
};
