import { useGoBack, useNavigation, VirtualList } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import { NothingPending, TASK_KINDS, textTags } from '@mobile/task-kind';
import { XBody, XPage } from '@team_tovi/kelpa';
import { type ComponentProps, type ReactNode, useLayoutEffect } from 'react';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { EmptyList } from './EmptyList';

interface ProductsPageProps {
  subtitle: string;
  tasks: IStockAdjustment[];
  row(task: IStockAdjustment): ReactNode;
  toFilter: { path: string; event: string };
  /** For a list in which several tasks can be chosen. */
  selection?: Partial<ComponentProps<typeof HeaderSectionProductList>>;
  /** Below the title. */
  children?: ReactNode;
  /** In place of the tasks when there are none. */
  nothing?: ReactNode;
  footer?: ReactNode;
}

const keyOf = ({ hash }: IStockAdjustment) => hash;

/** What there is to adjust in a section. */
export function ProductsPage(props: ProductsPageProps) {
  const { tasks, row, toFilter, children, nothing = <NothingPending />, footer } = props;
  const { store } = useProfile();
  const state = useTaskAE();
  const { setSelectTask, setProduct, handleAnalytics } = state;
  const { push } = useNavigation();
  useLayoutEffect(() => {
    setSelectTask(undefined);
    setProduct(undefined);
  }, [setSelectTask, setProduct]);
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Ajuste de Estoque')}
        title={state.selectedSection?.description}
        subtitle={props.subtitle}
        showPendings
        pendings={tasks.length}
        filterTop
        hasFilter={
          Object.values(state.countFilters).some(Boolean) ||
          state.taskOrderBy !== TASK_KINDS.ae.defaultOrder
        }
        onClickFilter={() => {
          handleAnalytics(toFilter.event);
          push(toFilter.path, 'product');
        }}
        {...props.selection}
      >
        {children}
      </HeaderSectionProductList>
      {tasks.length > 0 ? (
        <XBody>
          <VirtualList items={tasks} keyOf={keyOf} row={row} estimate={150} gap={16} />
        </XBody>
      ) : (
        <EmptyList>{nothing}</EmptyList>
      )}
      {footer}
    </XPage>
  );
}
