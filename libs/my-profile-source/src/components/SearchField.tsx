import { XSearchInput } from '@team_tovi/kelpa';

/** The search field in the header of a list. It stays in reach while the list scrolls. */
export const SearchField = ({
  value,
  onChange,
}: {
  value: string;
  onChange(text: string): void;
}) => (
  <XSearchInput
    sunken={false} // white with a border, not grey
    placeholder="Buscar"
    value={value}
    onChange={({ currentTarget }) => onChange(currentTarget.value)}
  />
);
