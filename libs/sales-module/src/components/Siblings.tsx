import type { Level } from '../contexts/screen-contexts';
import { formatTitle } from '../figures/names';
import type { ISalesRecord, SalesInfo } from '../records';
import { type Page, pathTo, withRowIds } from '../screen/address';
import { idOf, labelOf, nameOf } from '../screen/row-labels';
import { useSales, useSession } from '../state/use-sales';
import { MenuHorizontal, MenuRow } from './MenuHorizontal';

interface SiblingsProps {
  /** What each chip stands for. */
  level: Level;
  /** The id of the chosen banner, region, store, sector or section. */
  id?: number;
  rows?: ISalesRecord[];
  /** Draws so many placeholders instead of the chips. */
  places?: number;
  /**
   * The id whose chip stands first. If it is missing, the chosen chip stands first. Above a user's list the chips keep
   * their order.
   */
  first?: number;
  onChoose?(): void;
}

/** Chips that lead to the same screen of another banner, region, store, sector or section. */
export function Siblings(props: SiblingsProps) {
  const { level, id, first = id, rows = [], places, onChoose } = props;
  const { settings } = useSession().session;
  const { history, address } = useSales();
  const { page, ctx, idsSegment } = address;
  const isChosen = (info: SalesInfo) => id !== undefined && idOf(level, info) === id;
  const isFirst = ({ info }: ISalesRecord) => ctx !== 'customList' && idOf(level, info) === first;
  const ordered = [...rows].sort((a, b) => Number(isFirst(b)) - Number(isFirst(a)));
  // Above a store's sectors and above a user's list a chip has the store's code alone; elsewhere also its name.
  const isShort = level === 'store' && (ctx === 'sectors' || ctx === 'customList');

  function choose(info: SalesInfo) {
    if (!ctx || isChosen(info)) return;
    onChoose?.();
    history.replace(
      `${settings.path}/${pathTo(page as Page, ctx, withRowIds(idsSegment, level, info))}`,
    );
  }

  if (places) return <MenuRow skeletons={places} />;
  if (!rows.length) return null;
  return (
    <MenuRow>
      {ordered.map(({ info }) => (
        <MenuHorizontal
          key={idOf(level, info)}
          label={isShort ? formatTitle(nameOf(level, info)) : labelOf(level, info)}
          selected={isChosen(info)}
          onSelect={() => choose(info)}
        />
      ))}
    </MenuRow>
  );
}
