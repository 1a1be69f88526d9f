import { AEComponentListSections } from '../../components/AEComponentListSections';
import { TypeTabs } from '../../components/TypeTabs';
import { LIST_OF_TAB } from '../../contexts/list-type';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** The sections in which the user has something to count or to review. */
export function TaskAEListSections() {
  const { typedFilteredTasks, typeToFilter } = useTaskAE();
  return (
    <AEComponentListSections
      subtitle="Central de Tarefas"
      tasks={typedFilteredTasks[LIST_OF_TAB[typeToFilter]]}
      path="/task/ae"
      eventPrefix="TAREF_AE"
    >
      <TypeTabs types={['pending', 'returned']} />
    </AEComponentListSections>
  );
}
