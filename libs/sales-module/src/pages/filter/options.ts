import { type ContextKey, visionTypeByOrgLevel } from '../../contexts/screen-contexts';
import { formatTitle } from '../../figures/format-names';
import { measureByCode } from '../../figures/measures';
import { UserPerm } from '../../records';
import type { useSales } from '../../state/use-sales';

/** The filters that are chosen in a dialog of their own. */
export type DialogKind =
  'orderBy' | 'seeBy' | 'storeBy' | 'visionType' | 'typeSale' | 'sectors' | 'uf' | 'tags';

/** Texts by what they stand for: a code, an id or an index. */
export type Options = Partial<Record<number, string>>;

/** "BH" is no state of Brazil, but one of the codes that the filter offers. */
export const UFS = ['AL', 'BA', 'BH', 'CE', 'GO', 'MG', 'PE', 'RJ', 'SE', 'SP'];

/** Keys of the module's texts. Only those of `uf` and `tags` are the titles themselves. */
const TITLES: Record<DialogKind, string> = {
  orderBy: 'ORDER_BY',
  seeBy: 'SEE_BY',
  storeBy: 'SEE_STORES',
  visionType: 'VISION_TYPE',
  typeSale: 'SELECT_TYPE_SALES',
  sectors: 'SECTORS',
  uf: 'Estados',
  tags: 'Ver por tags',
};

type Sales = ReturnType<typeof useSales>;

export const titleOf = (kind: DialogKind, { _translate }: Sales) =>
  kind === 'uf' || kind === 'tags' ? TITLES[kind] : _translate(TITLES[kind]);

/** Nobody filters by returns. */
const RETURNS_TAG = 6;

/** Each entry with the key that it is kept by. */
export function optionsOf(
  kind: DialogKind,
  ctx: ContextKey,
  sales: Sales,
  loaded: { sectors: Options; tags: Options },
): [number, string][] {
  const optionsByKind: Record<DialogKind, Options> = {
    orderBy: sales.orderByLabels,
    seeBy: sales.seeByLabels,
    storeBy: sales.storeByLabels,
    visionType: sales.visionTypesLabels,
    typeSale: Object.fromEntries(sales.typeSalesOptions.map(({ label }, index) => [index, label])),
    sectors: loaded.sectors,
    uf: Object.fromEntries(UFS.entries()),
    tags: loaded.tags,
  };
  const isShown = (key: number) => {
    if (kind === 'seeBy' && measureByCode(key)?.hiddenOn?.includes(ctx)) return false;
    // A user who sees only regions can't choose whole banners.
    const isBanners = kind === 'visionType' && key === visionTypeByOrgLevel.flag;
    if (isBanners && sales.initStateRouter.perm === UserPerm.regional) return false;
    return !(kind === 'tags' && key === RETURNS_TAG);
  };
  return Object.entries(optionsByKind[kind])
    .map(([key, text = '']): [number, string] => [Number(key), text])
    .filter(([key]) => isShown(key))
    .sort(([a], [b]) => a - b);
}

export const formatOption = (kind: DialogKind, text: string) =>
  kind === 'uf' ? text.toUpperCase() : formatTitle(text);
