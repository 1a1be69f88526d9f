import {
  capitalize,
  type ITaskFilter,
  initialTaskFilter,
  ModalRadioSelectOne,
} from '@mobile/ondra-br-common-components';
import {
  XBody,
  XBox,
  XButton,
  XCard,
  XDivider,
  XFooter,
  XFormItem,
  XHeader,
  XPage,
  XSelectMultiple,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { useLocation } from 'react-router-dom';
import { countOptions, type FilterCounts, type FilterOptions } from '../rules/filter-tasks';
import { DEFAULT_SECTION_ORDER, getKindInfo, SECTION_ORDERS } from '../task-kinds';
import { DateFilters } from './DateFilters';
import { canApply, canClear } from './filter-buttons';
import { shownGroups } from './shown-groups';
import { withChosenOptions } from './with-chosen-options';

export interface TaskFilterProps {
  onBack(): void;
  /** Empty where the list is about several stores. */
  store: string;
  /** The kind's code. */
  typeTask: string;
  /** "section" orders sections, all else tasks. */
  typeOrderPage?: string;
  selectedSection?: { description: string } | null;
  sectionOrder: string;
  taskOrderBy: string;
  filter: ITaskFilter;
  /** How many options of each group are chosen in `filter`. They decide whether "Limpar" has something to clear. */
  countFilters?: FilterCounts;
  /** The groups to choose from, in this order. */
  listForFilter?: FilterOptions;
  setSectionOrder(order: string): void;
  setTaskOrderBy(order: string): void;
  setFilter(filter: ITaskFilter): void;
}

/** Orders and filters a list of tasks, which changes only when the user applies the choice. */
export function TaskFilter(props: TaskFilterProps) {
  const { onBack, store, typeTask, selectedSection, listForFilter = {} } = props;
  const { setFilter, setSectionOrder, setTaskOrderBy } = props;
  const { pathname } = useLocation();
  const kind = getKindInfo(typeTask);
  // Modules that are built elsewhere may open the page without an order. Then lists of tasks begin with the oldest.
  const level =
    props.typeOrderPage === 'section'
      ? {
          applied: props.sectionOrder,
          orders: SECTION_ORDERS,
          defaultOrder: DEFAULT_SECTION_ORDER,
          apply: (order?: string) => setSectionOrder(order || DEFAULT_SECTION_ORDER),
        }
      : {
          applied: props.taskOrderBy,
          orders: kind.sortOrders,
          defaultOrder: kind.defaultOrder,
          apply: (order?: string) => setTaskOrderBy(order || 'createdAsc'),
        };

  const [order, setOrder] = useState(level.applied);
  const [choice, setChoice] = useState(props.filter);
  const [groups] = useState(() => shownGroups(listForFilter, pathname));
  const [isOrdering, setOrdering] = useState(false);

  const offered = Object.fromEntries(
    groups.map(({ key }) => [key, withChosenOptions(key, listForFilter[key], choice[key])]),
  );
  const applied = { order: level.applied, filter: props.filter, counts: props.countFilters };
  const chosen = { order, filter: choice, counts: countOptions(choice, offered) };

  const apply = () => {
    setFilter(choice);
    level.apply(order);
    onBack();
  };
  const clear = () => {
    setFilter(initialTaskFilter);
    setSectionOrder(DEFAULT_SECTION_ORDER);
    setTaskOrderBy(kind.defaultOrder);
    onBack();
  };
  return (
    <XPage>
      <XHeader
        sticky
        title="Filtros"
        subtitle={capitalize(selectedSection?.description)}
        tags={[
          { text: store, type: 'text' },
          { text: kind.filterTitle ?? kind.title, type: 'text' },
        ]}
        onBack={onBack}
      />
      <XBody>
        <XBox gap="m">
          <XCard
            title="Ordernar por"
            description={level.orders.find(({ value }) => value === order)?.label}
            onClick={() => setOrdering(true)}
          />
          <XDivider />
          {groups.map(({ key, title }) => (
            <XFormItem key={key} label={title}>
              <XSelectMultiple
                title="Selecione os itens desejados"
                subtitle="Selecione os itens desejados"
                confirmText="Guardar"
                options={offered[key] ?? []}
                value={choice[key] ?? []}
                onChange={(options) =>
                  setChoice({ ...choice, [key]: options.map(({ value }) => value) })
                }
              />
            </XFormItem>
          ))}
          {kind.hasDateFilters && <DateFilters filter={choice} onChange={setChoice} />}
          <XDivider />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text="Aplicar Filtros"
          type="solid"
          disabled={!canApply(applied, chosen)}
          onClick={apply}
        />
        <XButton
          text="Limpar"
          type="clear"
          disabled={!canClear(applied, chosen, level.defaultOrder)}
          onClick={clear}
        />
      </XFooter>
      <ModalRadioSelectOne
        title="Ordenar por"
        visible={isOrdering}
        options={level.orders}
        selected={order}
        onChange={(chosenOrder) => chosenOrder && setOrder(chosenOrder)}
        onClose={() => setOrdering(false)}
      />
    </XPage>
  );
}
