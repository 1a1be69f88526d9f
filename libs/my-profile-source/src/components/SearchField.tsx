import { XSearchInput } from '@team_tovi/kelpa';

/** The search field in the header of a list. It stays in reach while the list scrolls. */
export const SearchField = ({ typed, type }: { typed: string; type(text: string): void }) => (
  <XSearchInput
    sunken={false}
    placeholder="Buscar"
    value={typed}
    onChange={({ currentTarget }) => type(currentTarget.value)}
  />
);
