import { tidyWords } from '@mobile/platform';
import { XSearchInput } from '@team_tovi/kelpa';

/** Stays in reach while the list below scrolls. */
export const SearchField = ({ onSearch }: { onSearch(term: string): void }) => (
  <XSearchInput
    sunken={false}
    placeholder="Buscar"
    onChange={({ currentTarget }) => onSearch(tidyWords(currentTarget.value))}
  />
);
