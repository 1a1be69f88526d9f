import { XCard } from '@team_tovi/kelpa';
import { isProductContext } from '../../contexts/screen-contexts';
import { productTags } from '../../figures/tags';
import { useSales, useSession } from '../../state/use-sales';
import { type ChoicesProps, sectorNames } from './choices-props';
import { offersCommercial, offersStoreSet, toggle } from './filter-rules';
import type { ListKind } from './options';
import { Chips, Section, SwitchRow } from './parts';

/** The body of the filter page: everything that can be chosen for the screen, one below the other. */
export function Choices(props: ChoicesProps & { open(list: ListKind): void }) {
  const { ctx, handed, chosen, change, open } = props;
  const sales = useSales();
  const { settings } = useSession().session;
  const { _translate } = sales;
  const { visionType, resultStoresBySector, resultContextBySector } = chosen;
  const isUserList = ctx === 'customList';

  const seesVision =
    isUserList || (chosen.commercialMode && ctx !== 'products' && !handed.hiddenVisionType);
  const vision = sales.visionTypesLabels[visionType];
  /** With results by sector, sectors and tags can't be chosen. */
  const isLocked =
    resultStoresBySector || (resultContextBySector && isProductContext(handed.context));
  const isBySector = resultStoresBySector || resultContextBySector;
  const names = sectorNames(handed, chosen, sales.breadCrumbs);
  const tagCount = Object.keys(handed.tags ?? {}).length + chosen.tagsFilter.length;

  return (
    <>
      <Section title="Ordem">
        <XCard
          title={_translate('ORDER_BY')}
          description={sales.orderByLabels[chosen.orderBy]}
          onClick={() => open('orderBy')}
        />
        {offersCommercial(ctx, sales.initStateRouter.perm) && (
          <SwitchRow
            text={_translate('CHANGE_TO_COMMERCIAL_FLOW') ?? ''}
            value={chosen.commercialMode}
            onChange={(commercialMode) =>
              change({ commercialMode, ...(!commercialMode && { resultContextBySector: false }) })
            }
          />
        )}
      </Section>
      {seesVision && (
        <Section title="Visão" isDivided>
          <XCard
            title={_translate('VISION_TYPE')}
            description={vision ?? 'Escolha o tipo'}
            onClick={() => open('visionType')}
          />
          {vision && !isUserList && (
            <SwitchRow
              text={`Resultados das ${vision.toLowerCase()} por ${isProductContext(ctx) ? 'itens' : 'setor'}`}
              value={resultContextBySector}
              onChange={(resultContextBySector) => {
                change({ resultContextBySector, sectorFilter: [] });
                sales.setFilters(({ all, ...others }) => ({
                  ...others,
                  all: { ...all, resultContextBySector },
                }));
              }}
            />
          )}
        </Section>
      )}
      <Section title="Vendas" isDivided>
        <XCard
          title="Tipo de venda"
          description={sales.typeSalesOptions[chosen.salesType ?? 0]?.label}
          onClick={() => open('typeSale')}
        />
        <XCard
          title={_translate('SEE_BY')}
          description={sales.seeByLabels[chosen.seeBy]}
          onClick={() => open('seeBy')}
        />
      </Section>
      {offersStoreSet(ctx) && (
        <Section title="Lojas" isDivided>
          <XCard
            title={_translate('SEE_STORES')}
            description={sales.storeByLabels[chosen.storeBy]}
            onClick={() => open('storeBy')}
          />
        </Section>
      )}
      {ctx === 'sectors' && (
        <>
          <XCard
            title={_translate('SECTORS')}
            description="Escolha os setores"
            disabled={isLocked}
            onClick={() => open('sectors')}
          />
          <Chips
            all={!isBySector && settings.filters.allSectorsLabel}
            items={resultStoresBySector ? [] : chosen.sectorFilter}
            textOf={(id) => names[id] ?? ''}
            onClose={(id) => change({ sectorFilter: toggle(chosen.sectorFilter, id) })}
          />
          <SwitchRow
            text={_translate('RESULT_BY_SECTORS') ?? ''}
            value={resultStoresBySector}
            onChange={(isOn) => change({ resultStoresBySector: isOn })}
          />
        </>
      )}
      <Section title="Estados" isDivided>
        <XCard title="UF" description="Filtre por Estado" onClick={() => open('uf')} />
        <Chips
          all="Todos"
          items={chosen.ufs}
          textOf={(uf) => uf}
          onClose={(uf) => change({ ufs: toggle(chosen.ufs, uf) })}
        />
      </Section>
      {tagCount > 0 && (
        <Section title="Produto" isDivided>
          <XCard
            title="Tags"
            description="Ver por tags"
            disabled={isLocked}
            onClick={() => open('tags')}
          />
          <Chips
            all={!isBySector && 'Todas'}
            items={resultStoresBySector ? [] : chosen.tagsFilter}
            textOf={(tag) => productTags[tag] ?? String(tag)}
            onClose={(tag) => change({ tagsFilter: toggle(chosen.tagsFilter, tag) })}
          />
        </Section>
      )}
    </>
  );
}
