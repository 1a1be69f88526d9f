import { type Key, useCallback, useMemo, useState } from 'react';

interface SelectionSettings<Item> {
  /** What there is to choose from, as it is now. */
  items: readonly Item[];
  keyOf(item: Item): Key;
  /** Called when the user adds a single item to the choice. */
  onAdd?(item: Item): void;
  /** Whether an item may be chosen together with the first one. If not, the choice begins again with it. */
  canSelectTogether?(item: Item, selected: Item): boolean;
  /** The items that "all" stands for, if not every one. */
  itemsForAll?(): Item[];
}

const NOTHING: ReadonlySet<Key> = new Set();

/**
 * The mode in which the user chooses several items of a list. The list is live: an item that leaves it is no longer
 * chosen, and one that changes is chosen as it has become.
 */
export function useSelection<Item>(settings: SelectionSettings<Item>) {
  const { items, keyOf, onAdd, canSelectTogether, itemsForAll } = settings;
  const [isActive, setActive] = useState(false);
  const [keys, setKeys] = useState(NOTHING);
  const selected = useMemo(() => {
    // Skips working out the keys, which may take long: most lists are only read.
    if (!keys.size) return [];
    const positions = new Map([...keys].map((key, position) => [key, position]));
    const positionOf = (item: Item) => positions.get(keyOf(item)) ?? 0;
    return items
      .filter((item) => keys.has(keyOf(item)))
      .sort((a, b) => positionOf(a) - positionOf(b));
  }, [items, keys, keyOf]);

  const isSelected = useCallback((item: Item) => keys.has(keyOf(item)), [keys, keyOf]);
  const toggle = useCallback(
    (item: Item) => {
      const [first] = selected;
      const goesAlong = !first || !canSelectTogether || canSelectTogether(item, first);
      const next = new Set(goesAlong ? keys : NOTHING);
      if (!next.delete(keyOf(item))) {
        next.add(keyOf(item));
        onAdd?.(item);
      }
      setKeys(next);
    },
    [keys, keyOf, onAdd, canSelectTogether, selected],
  );
  /** Chooses nothing if the whole list, not only `itemsForAll`, is chosen already. */
  const toggleAll = () =>
    setKeys(
      selected.length === items.length ? NOTHING : new Set((itemsForAll?.() ?? items).map(keyOf)),
    );
  const select = (chosenNow: readonly Item[]) => setKeys(new Set(chosenNow.map(keyOf)));
  const clear = () => setKeys(NOTHING);
  const clearAndEnd = () => {
    setActive(false);
    clear();
  };
  return {
    isActive,
    /** In the order in which they were chosen. */
    selected,
    isSelected,
    toggle,
    toggleAll,
    /** The user may go on choosing. */
    clear,
    select,
    start: () => setActive(true),
    clearAndEnd,
    /** Keeps the choice for when the mode begins again. */
    pause: () => setActive(false),
    /** For the header of the list. What it offers beside "Cancelar" is added by the page. */
    headerProps: {
      selectMany: items.length > 0,
      selectManyActive: isActive,
      onClickSelectMany: isActive ? clearAndEnd : () => setActive(true),
    },
  };
}

export type Selection<Item> = ReturnType<typeof useSelection<Item>>;
