import { useRouteState } from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XButton,
  XCard,
  XDivider,
  XFooter,
  XHeader,
  XModal,
  XOptionRadioButton,
  XPage,
  XSwitch,
  XTag,
  XText,
} from '@team_tovi/kelpa';
import { type ReactNode, useState } from 'react';
import { useParams } from 'react-router-dom';
import { headerTags } from '../../components/header-tags';
import {
  type ContextKey,
  contextByVisionType,
  isContextKey,
  isProductContext,
  type Vision,
} from '../../contexts/screen-contexts';
import { productTags } from '../../figures/tags';
import type { ISalesRecord } from '../../records';
import type { CommonFilters } from '../../state/filters';
import { useSales } from '../../state/use-sales';
import { useStepBack } from '../../state/use-way';
import {
  type ChosenFilters,
  chosenFrom,
  offersCommercial,
  offersStoreSet,
  toggle,
} from './filter-rules';
import { type ListKind, type Options, optionsOf, optionText, titleOf, UFS } from './options';
import { useApply } from './use-apply';

interface Handed {
  context?: string;
  sectors?: ISalesRecord[];
  /** Texts of the tags that the listed products carry. */
  tags?: Options;
  hiddenVisionType?: boolean;
}

export function Filter() {
  const { ctx } = useParams();
  return isContextKey(ctx) ? <OpenFilter ctx={ctx} /> : null;
}

/** Which figures are shown, and in which order. Nothing counts before it is applied. */
function OpenFilter({ ctx }: { ctx: ContextKey }) {
  const sales = useSales();
  const handed = useRouteState<Handed>() ?? {};
  const [chosen, setChosen] = useState(() => chosenFrom(sales.filters, ctx));
  const [list, setList] = useState<ListKind>();
  const { apply, isApplying } = useApply(ctx);
  const stepBack = useStepBack();
  const change = (more: Partial<ChosenFilters>) => setChosen((now) => ({ ...now, ...more }));
  const isUserList = ctx === 'customList';

  return (
    <XPage>
      <XHeader
        title="Filtros"
        tags={headerTags(chosen.commercialMode)}
        onBack={() => (isUserList ? void apply(chosen, false) : stepBack())}
      />
      <XBody>
        <XBox gap="l">
          <Choices ctx={ctx} handed={handed} chosen={chosen} change={change} open={setList} />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          type="solid"
          size="xl"
          text={sales._translate('APPLY_FILTERS')}
          loading={isApplying}
          onClick={() => void apply(chosen, true)}
        />
      </XFooter>
      {list && (
        <OptionList
          kind={list}
          ctx={ctx}
          handed={handed}
          chosen={chosen}
          change={change}
          close={() => setList(undefined)}
        />
      )}
    </XPage>
  );
}

interface ChoicesProps {
  ctx: ContextKey;
  handed: Handed;
  chosen: ChosenFilters;
  change(more: Partial<ChosenFilters>): void;
}

function Choices(props: ChoicesProps & { open(list: ListKind): void }) {
  const { ctx, handed, chosen, change, open } = props;
  const sales = useSales();
  const { _translate, filters } = sales;
  const { all } = filters;
  const { visionType, resultStoresBySector, resultContextBySector } = chosen;
  const isUserList = ctx === 'customList';
  const share = (more: Partial<CommonFilters>) =>
    sales.setFilters((now) => ({ ...now, all: { ...now.all, ...more } }));

  const seesVision =
    isUserList || (chosen.commercialMode && ctx !== 'products' && !handed.hiddenVisionType);
  const vision = sales.visionTypesLabels[visionType];
  const isOff = resultStoresBySector || (resultContextBySector && isProductContext(handed.context));
  const isWhole = !resultStoresBySector && !resultContextBySector;
  const names = sectorNames(handed.sectors);
  const tags = Object.keys(handed.tags ?? {}).length + chosen.tagsFilter.length;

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
            value={all.commercialMode}
            onChange={(commercialMode) => {
              share({ commercialMode });
              change({ commercialMode, ...(!commercialMode && { resultContextBySector: false }) });
            }}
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
              value={all.resultContextBySector}
              onChange={(isBySector) => {
                share({ resultContextBySector: isBySector });
                change({ resultContextBySector: isBySector, sectorFilter: [] });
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
            disabled={isOff}
            onClick={() => open('sectors')}
          />
          <Chips
            all={isWhole && 'Todos'}
            items={resultStoresBySector ? [] : chosen.sectorFilter}
            textOf={(id) => names[id] ?? String(id)}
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
      {tags > 0 && (
        <Section title="Produto" isDivided>
          <XCard
            title="Tags"
            description="Ver por tags"
            disabled={isOff}
            onClick={() => open('tags')}
          />
          <Chips
            all={isWhole && 'Todas'}
            items={resultStoresBySector ? [] : chosen.tagsFilter}
            textOf={(tag) => productTags[tag] ?? String(tag)}
            onClose={(tag) => change({ tagsFilter: toggle(chosen.tagsFilter, tag) })}
          />
        </Section>
      )}
    </>
  );
}

const sectorNames = (sectors: ISalesRecord[] = []): Options =>
  Object.fromEntries(sectors.map(({ info }) => [info._sectorId, info._sectorName]));

interface SectionProps {
  title: string;
  isDivided?: boolean;
  children: ReactNode;
}

const Section = ({ title, isDivided, children }: SectionProps) => (
  <>
    {isDivided && <XDivider />}
    <XBox gap="m">
      <XText weight="bold">{title}</XText>
      {children}
    </XBox>
  </>
);

interface SwitchRowProps {
  text: string;
  value: boolean;
  onChange(isOn: boolean): void;
}

const SwitchRow = ({ text, ...props }: SwitchRowProps) => (
  <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="m">
    <XText>{text}</XText>
    <XSwitch label={text} {...props} />
  </XBox>
);

interface ChipsProps<Item> {
  /** Says that nothing is left out. */
  all: string | false;
  items: Item[];
  textOf(item: Item): string;
  onClose(item: Item): void;
}

function Chips<Item extends string | number>({ all, items, textOf, onClose }: ChipsProps<Item>) {
  if (!items.length && !all) return null;
  return (
    <XBox orientation="horizontal" gap="s" wrap>
      {!items.length && all && <XTag text={all} size="l" />}
      {items.map((item) => (
        <XTag key={item} size="l" text={textOf(item)} onClose={() => onClose(item)} />
      ))}
    </XBox>
  );
}

/** One list of options. A tap counts at once, however the dialog is closed. */
function OptionList(props: ChoicesProps & { kind: ListKind; close(): void }) {
  const { kind, ctx, handed, chosen, change, close } = props;
  const sales = useSales();
  const chosenTags = chosen.tagsFilter.map((tag) => [tag, productTags[tag]]);
  const options = optionsOf(kind, ctx, sales, {
    sectors: sectorNames(handed.sectors),
    tags: { ...Object.fromEntries(chosenTags), ...handed.tags },
  });

  const isChosen = (key: number): boolean => {
    switch (kind) {
      case 'typeSale':
        return chosen.salesType === key;
      case 'uf':
        return chosen.ufs.includes(UFS[key] ?? '');
      case 'sectors':
        return chosen.sectorFilter.includes(key);
      case 'tags':
        return chosen.tagsFilter.includes(key);
      case 'visionType':
        return chosen.visionType === key;
      default:
        return (chosen[kind] ?? 1) === key;
    }
  };

  const choose = (key: number) => {
    switch (kind) {
      case 'typeSale':
        return change({ salesType: key });
      case 'uf':
        return change({ ufs: toggle(chosen.ufs, UFS[key] ?? '').sort() });
      case 'sectors':
        return change({ sectorFilter: toggle(chosen.sectorFilter, key) });
      case 'tags':
        return change({ tagsFilter: toggle(chosen.tagsFilter, key) });
      case 'visionType':
        void sales.currentSales[contextByVisionType[key as Vision]].update();
        return change({ visionType: key as Vision });
      default:
        return change({ [kind]: key });
    }
  };

  return (
    <XModal
      visible
      closable
      title={titleOf(kind, sales)}
      actions={[{ key: 'save', type: 'solid', text: sales._translate('SAVE') ?? '' }]}
      onActionClick={close}
      onClose={close}
    >
      <XBox gap="s">
        {options.map(([key, text]) => (
          <XOptionRadioButton
            key={key}
            label={optionText(kind, text)}
            selected={isChosen(key)}
            onChange={() => choose(key)}
          />
        ))}
      </XBox>
    </XModal>
  );
}
