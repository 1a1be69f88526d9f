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
  const { typedFilteredTasks, tasksMissing, typeToFilter, setTypeToFilter } = useTaskAE();
  return (
    <XTabs
      size="s"
      className={types.length > 2 ? styles.wide : undefined}
      tabs={types.map((type) => ({
        key: type,
        label: LABELS[type],
        count: tasksMissing ? undefined : typedFilteredTasks[LIST_OF_TAB[type]].length,
        type: 'outline',
      }))}
      defaultKey={typeToFilter}
      onTabChange={(key) => setTypeToFilter(key as ListType)}
    />
  );
}
