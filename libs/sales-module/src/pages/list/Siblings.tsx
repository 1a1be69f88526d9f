import { MenuHorizontal, MenuRow } from '../../components/MenuHorizontal';
import type { SalesInfo } from '../../records';
import { useSales } from '../../state/use-sales';
import { chosenFirst, type ListView, tabLabel } from './list-view';

interface SiblingsProps {
  view: ListView;
  isLoading: boolean;
  onSelect(info: SalesInfo): void;
}

/** The parents of the list, to change to another one. */
export function Siblings({ view, isLoading, onSelect }: SiblingsProps) {
  const { currentSales } = useSales();
  const sales = view.tabs ? currentSales[view.tabs].sales : undefined;
  const { tabId, selectedId } = view;
  const isChosen = (info: SalesInfo) => info[tabId] !== undefined && info[tabId] === selectedId;
  if (!sales?.length) return null;
  if (isLoading) return <MenuRow skeletons={6} />;
  return (
    <MenuRow>
      {chosenFirst(sales, isChosen).map(({ info }) => (
        <MenuHorizontal
          key={info[tabId] ?? tabLabel(view, info)}
          label={tabLabel(view, info)}
          selected={isChosen(info)}
          onSelect={() => onSelect(info)}
        />
      ))}
    </MenuRow>
  );
}
