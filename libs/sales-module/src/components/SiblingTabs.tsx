import type { Level } from '../contexts/screen-contexts';
import { formatTitle } from '../figures/format-names';
import type { ISalesRecord, SalesInfo } from '../records';
import { type Page, pathTo, withRowIds } from '../screen/address';
import { idOf, labelOf, nameOf } from '../screen/row-labels';
import { useSales, useSession } from '../state/use-sales';
import { MenuHorizontal, MenuRow } from './MenuHorizontal';

interface SiblingTabsProps {
  /** What each chip stands for. */
  level: Level;
  selectedId?: number;
  rows?: ISalesRecord[];
  skeletons?: number;
  /** Whose chip stands first: the chosen one, or that with which the page opened. Above a user's list the chips keep their order. */
  firstId?: number;
  onSelect?(): void;
}

/** Chips that lead to the same screen of another banner, region, store, sector or section. */
export function SiblingTabs(props: SiblingTabsProps) {
  const { level, selectedId, firstId = selectedId, rows = [], skeletons, onSelect } = props;
  const { settings } = useSession().session;
  const { history, address } = useSales();
  const { page, ctx, idsSegment } = address;
  const isSelected = (info: SalesInfo) =>
    selectedId !== undefined && idOf(level, info) === selectedId;
  const isFirst = ({ info }: ISalesRecord) => ctx !== 'customList' && idOf(level, info) === firstId;
  const ordered = [...rows].sort((a, b) => Number(isFirst(b)) - Number(isFirst(a)));
  // Above a store's sectors and a user's list, chips have the store's code alone (`nameOf`), elsewhere also its name.
  const isShort = level === 'store' && (ctx === 'sectors' || ctx === 'customList');

  function select(info: SalesInfo) {
    if (!ctx || isSelected(info)) return;
    onSelect?.();
    history.replace(
      `${settings.path}/${pathTo(page as Page, ctx, withRowIds(idsSegment, level, info))}`,
    );
  }

  if (skeletons) return <MenuRow skeletons={skeletons} />;
  if (!rows.length) return null;
  return (
    <MenuRow>
      {ordered.map(({ info }) => (
        <MenuHorizontal
          key={idOf(level, info)}
          label={isShort ? formatTitle(nameOf(level, info)) : labelOf(level, info)}
          selected={isSelected(info)}
          onSelect={() => select(info)}
        />
      ))}
    </MenuRow>
  );
}
