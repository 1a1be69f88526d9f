import { XHeader } from '@team_tovi/kelpa';
import type { ComponentProps } from 'react';
import { useSales } from '../state/use-sales';

/** Typing renders only this header again, not the page around it. */
export function SearchHeader(props: ComponentProps<typeof XHeader>) {
  const { searchInput, setSearchInput } = useSales();
  return <XHeader {...props} value={searchInput} onChange={setSearchInput} />;
}
