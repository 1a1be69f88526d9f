import { XTabs } from '@team_tovi/kelpa';
import { LIST_OF_TAB, type ListType } from '../contexts/list-type';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import styles from './TypeTabs.module.css';

const LABELS: Record<ListType, string> = {
  pending: 'Pendente',
  returned: 'Devolvido',
  rin: 'Estoque negativo',
};

export function TypeTabs({ types }: { types: ListType[] }) {
  const { typedFilteredTasks: taskLists, tasksMissing, ...state } = useTaskAE();
  return (
    <XTabs
      size="s"
      className={types.length > 2 ? styles.wide : undefined}
      tabs={types.map((type) => ({
        key: type,
        label: LABELS[type],
        count: tasksMissing ? undefined : taskLists[LIST_OF_TAB[type]].length,
        type: 'outline',
      }))}
      defaultKey={state.typeToFilter}
      onTabChange={(key) => state.setTypeToFilter(key as ListType)}
    />
  );
}
