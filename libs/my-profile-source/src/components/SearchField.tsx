import { XSearchInput } from '@team_tovi/kelpa';

/** Stays in reach while the list below scrolls. */
export const SearchField = ({ onSearch }: { onSearch(term: string): void }) => (
  <XSearchInput
    sunken={false}
    placeholder="Buscar"
    // A word that the keyboard has completed ends with a blank.
    onChange={({ currentTarget }) => onSearch(currentTarget.value.trim())}
  />
);
