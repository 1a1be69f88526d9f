import { XSearchInput } from '@team_tovi/kelpa';

/** Stays in reach while the list below scrolls. */
export const SearchField = ({ typed, type }: { typed: string; type(text: string): void }) => (
  <XSearchInput
    sunken={false}
    placeholder="Buscar"
    value={typed}
    onChange={({ currentTarget }) => type(currentTarget.value)}
  />
);
