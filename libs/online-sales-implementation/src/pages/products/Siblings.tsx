import {
  contextByVisionType,
  formatTitle,
  isSectionContext,
  MenuHorizontal,
  MenuRow,
  queryOf,
  type SalesInfo,
  toCtxIdMap,
  useSales,
  withId,
} from '@mobile/sales-module';
import { memo } from 'react';
import { path as root } from '../../path';
import type { ProductsView } from './products-view';

const SIBLING_PULSE = 2000;

interface SiblingsProps {
  view: ProductsView;
  isLoading: boolean;
}

/** Other sections of the same sector, or other places for the same list. */
export const Siblings = memo(function Siblings({ view, isLoading }: SiblingsProps) {
  const sales = useSales();
  const { path, filters, history, saveAllCtx } = sales;
  const { by, tabId, chosenId, isUserList, isSections } = view;
  const { visionType } = filters.all;
  const rows = sales.currentSales[view.tabs].sales ?? [];
  const isChosen = (info: SalesInfo) => info[tabId] === chosenId;
  const chosen = isUserList ? undefined : rows.find(({ info }) => isChosen(info));
  const ordered = chosen ? [chosen, ...rows.filter((row) => row !== chosen)] : rows;

  function labelOf(info: SalesInfo) {
    if (isUserList) return formatTitle(visionType === 3 ? info._storeIdName : info._name);
    return formatTitle(isSections ? info._sectionName : info._sectorName);
  }

  function choose(info: SalesInfo) {
    const id = info[tabId] ?? 0;
    sales.setLoading(true);
    setTimeout(() => sales.setLoading(false), SIBLING_PULSE);
    if (isUserList) {
      const level = contextByVisionType[visionType];
      const name = (visionType === 3 ? info._storeIdName : info._name) ?? '';
      sales.setBreadCrumbs((now) => ({ ...now, [level]: name }));
      void saveAllCtx({ ctx: level, id });
      history.replace(`${root}/products/customList/${id}`);
      return;
    }
    void saveAllCtx({ ctx: isSections ? by : 'sectors', id });
    const next = isSectionContext(by) ? by : 'sector';
    const parameter = toCtxIdMap[next] ?? 'sectorId';
    history.replace(`${root}/products/${next}/${withId(queryOf(path), parameter, id)}`);
  }

  if (isLoading) return <MenuRow skeletons={10} />;
  if (!rows.length) return null;
  return (
    <MenuRow>
      {ordered.map(({ info }) => (
        <MenuHorizontal
          key={info[tabId]}
          label={labelOf(info)}
          selected={isChosen(info)}
          onSelect={() => choose(info)}
        />
      ))}
    </MenuRow>
  );
});
