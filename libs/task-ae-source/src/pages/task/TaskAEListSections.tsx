import { useLayoutEffect } from 'react';
import { AEComponentListSections } from '../../components/AEComponentListSections';
import { TypeTabs } from '../../components/TypeTabs';
import { LIST_OF } from '../../contexts/list-type';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** The sections in which the user has something to count or to review. */
export function TaskAEListSections() {
  const { typedFilteredTasks, typeToFilter, setTypeToFilter } = useTaskAE();
  // The tab for negative stock exists only in the list of products.
  useLayoutEffect(() => {
    if (typeToFilter === 'rin') setTypeToFilter('pending');
  }, [typeToFilter, setTypeToFilter]);
  return (
    <AEComponentListSections
      subtitle="Central de Tarefas"
      tasks={typedFilteredTasks[LIST_OF[typeToFilter]]}
      path="/task/ae"
      events="TAREF_AE"
    >
      <TypeTabs types={['pending', 'returned']} />
    </AEComponentListSections>
  );
}
