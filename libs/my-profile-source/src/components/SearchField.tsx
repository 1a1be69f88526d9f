import { usePageElement, XTextInput } from '@team_tovi/kelpa';

/** Stays in reach while the list below scrolls. What is found is read from its top, wherever the search began. */
export function SearchField({ onSearch }: { onSearch(term: string): void }) {
  const page = usePageElement();
  return (
    <XTextInput
      inputMode="search"
      icon="search-outline"
      placeholder="Buscar"
      onChange={({ currentTarget }) => {
        page?.scrollTo({ top: 0 });
        // A word that the keyboard has completed ends with a blank.
        onSearch(currentTarget.value.trim());
      }}
    />
  );
}
