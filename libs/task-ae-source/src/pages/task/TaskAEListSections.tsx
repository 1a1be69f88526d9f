import { SectionsPage } from '../../components/SectionsPage';
import { TypeTabs } from '../../components/TypeTabs';
import { LIST_OF } from '../../contexts/list-type';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** The sections in which the user has something to count or to review. */
export function TaskAEListSections() {
  const { typedFilteredTasks, typeToFilter } = useTaskAE();
  return (
    <SectionsPage
      subtitle="Central de Tarefas"
      tasks={typedFilteredTasks[LIST_OF[typeToFilter]]}
      toFilter={{ path: '/task/ae/filter', event: 'TAREF_AE_SECTION_FILTER' }}
      toProducts={{ path: '/task/ae/list/products', event: 'TAREF_AE_PROD_LIST' }}
    >
      <TypeTabs types={['pending', 'returned']} />
    </SectionsPage>
  );
}
