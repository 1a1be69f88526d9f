import { XHeader } from '@team_tovi/kelpa';
import type { ComponentProps } from 'react';
import { useSales } from '../state/use-sales';

/** A page's header with its search field. Typing renders only the header again, and not the page around it. */
export function SearchHeader(props: ComponentProps<typeof XHeader>) {
  const { searchInput, setSearchInput } = useSales();
  return <XHeader {...props} value={searchInput} onChange={setSearchInput} />;
}
