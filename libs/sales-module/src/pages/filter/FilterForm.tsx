import { XCard } from '@team_tovi/kelpa';
import { Fragment, type ReactNode } from 'react';
import { isProductContext as isCommercialProductContext } from '../../contexts/screen-contexts';
import { productTags } from '../../figures/tags';
import { ALL_SALE_TYPES } from '../../state/filters';
import { useSales, useSession } from '../../state/use-sales';
import { type FilterFormProps, type FormField, sectorNames } from './filter-form-props';
import { offersCommercialMode, offersStoreBy, toggle } from './filter-rules';
import { Chips, Section, SwitchRow } from './form-parts';
import type { DialogKind } from './options';

/** The body of the filter page. */
export function FilterForm(props: FilterFormProps & { openDialog(list: DialogKind): void }) {
  const { ctx, openedWith, selected, change, openDialog } = props;
  const sales = useSales();
  const { settings } = useSession().session;
  const { _translate } = sales;
  const { visionType, resultStoresBySector, resultContextBySector } = selected;
  const isUserList = ctx === 'customList';

  // For a user's list, only the vision type says whose sales are shown.
  const offersVisionType = isUserList || (selected.commercialMode && !openedWith.hiddenVisionType);
  const visionTypeLabel = sales.visionTypesLabels[visionType];
  /** Like `ctx`, but a user's list counts as products of the commercial mode. */
  const { context: listedContext } = openedWith;
  /**
   * Results by sector leave nothing to choose: outside of the commercial mode always, in it for products, whose chosen
   * tags can still be taken out.
   */
  const isLocked =
    resultStoresBySector || (resultContextBySector && isCommercialProductContext(listedContext));
  const isBySector = resultStoresBySector || resultContextBySector;
  const names = sectorNames(props, sales.breadCrumbs);
  const hasTags = Object.keys(openedWith.tags ?? {}).length + selected.tagsFilter.length > 0;

  /** Nothing where the filtered screen or the user has no such field. */
  const fields: Record<FormField, ReactNode> = {
    orderBy: (
      <XCard
        title={_translate('ORDER_BY')}
        description={sales.orderByLabels[selected.orderBy]}
        onClick={() => openDialog('orderBy')}
      />
    ),
    commercialMode: offersCommercialMode(ctx, sales.initStateRouter.perm) && (
      <SwitchRow
        text={_translate('CHANGE_TO_COMMERCIAL_FLOW') ?? ''}
        value={selected.commercialMode}
        onChange={(commercialMode) =>
          change({ commercialMode, ...(!commercialMode && { resultContextBySector: false }) })
        }
      />
    ),
    visionType: offersVisionType && (
      <>
        <XCard
          title={_translate('VISION_TYPE')}
          description={visionTypeLabel ?? 'Escolha o tipo'}
          onClick={() => openDialog('visionType')}
        />
        {visionTypeLabel && !isUserList && (
          <SwitchRow
            text={`Resultados das ${visionTypeLabel.toLowerCase()} por ${isCommercialProductContext(ctx) ? 'itens' : 'setor'}`}
            value={resultContextBySector}
            onChange={(resultContextBySector) => {
              change({ resultContextBySector, sectorFilter: [] });
              // Users know this switch to count at once. All else waits for "Aplicar Filtros".
              sales.setFilters(({ all, ...others }) => ({
                ...others,
                all: { ...all, resultContextBySector },
              }));
            }}
          />
        )}
      </>
    ),
    typeSale: (
      <XCard
        title="Tipo de venda"
        description={sales.typeSalesOptions[selected.salesType ?? ALL_SALE_TYPES]?.label}
        onClick={() => openDialog('typeSale')}
      />
    ),
    seeBy: (
      <XCard
        title={_translate('SEE_BY')}
        description={sales.seeByLabels[selected.seeBy]}
        onClick={() => openDialog('seeBy')}
      />
    ),
    storeBy: offersStoreBy(ctx) && (
      <XCard
        title={_translate('SEE_STORES')}
        description={sales.storeByLabels[selected.storeBy]}
        onClick={() => openDialog('storeBy')}
      />
    ),
    sectors: ctx === 'sectors' && (
      <>
        <XCard
          title={_translate('SECTORS')}
          description="Escolha os setores"
          disabled={isLocked}
          onClick={() => openDialog('sectors')}
        />
        <Chips
          emptyLabel={!isBySector && settings.filters.allSectorsLabel}
          items={resultStoresBySector ? [] : selected.sectorFilter}
          getLabel={(id) => names[id] ?? ''}
          onClose={(id) => change({ sectorFilter: toggle(selected.sectorFilter, id) })}
        />
      </>
    ),
    resultStoresBySector: ctx === 'sectors' && (
      <SwitchRow
        text={_translate('RESULT_BY_SECTORS') ?? ''}
        value={resultStoresBySector}
        onChange={(isOn) => change({ resultStoresBySector: isOn })}
      />
    ),
    uf: (
      <>
        <XCard title="UF" description="Filtre por Estado" onClick={() => openDialog('uf')} />
        <Chips
          emptyLabel="Todos"
          items={selected.ufs}
          getLabel={(uf) => uf}
          onClose={(uf) => change({ ufs: toggle(selected.ufs, uf) })}
        />
      </>
    ),
    tags: hasTags && (
      <>
        <XCard
          title="Tags"
          description="Ver por tags"
          disabled={isLocked}
          onClick={() => openDialog('tags')}
        />
        <Chips
          emptyLabel={!isBySector && 'Todas'}
          items={resultStoresBySector ? [] : selected.tagsFilter}
          getLabel={(tag) => productTags[tag] ?? String(tag)}
          onClose={(tag) => change({ tagsFilter: toggle(selected.tagsFilter, tag) })}
        />
      </>
    ),
  };

  return settings.filters.formSections.map(({ title, fields: order }, index) => {
    const offered = order.filter((name) => fields[name]);
    const rows = offered.map((name) => <Fragment key={name}>{fields[name]}</Fragment>);
    if (!title || !rows.length) return rows;
    return (
      <Section key={title} title={title} hasDivider={index > 0}>
        {rows}
      </Section>
    );
  });
}
