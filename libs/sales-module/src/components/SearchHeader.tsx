import { XHeader } from '@team_tovi/kelpa';
import type { ComponentProps } from 'react';
import { useSales } from '../state/use-sales';

/** Follows every letter, which the page around it needn't. */
export function SearchHeader(props: ComponentProps<typeof XHeader>) {
  const { searchInput, setSearchInput } = useSales();
  return <XHeader {...props} value={searchInput} onChange={setSearchInput} />;
}
