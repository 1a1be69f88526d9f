import { XSearchInput } from '@team_tovi/kelpa';

/** In the header of a list, in reach while the list scrolls. */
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
