import { AEComponentListSections } from '../../components/AEComponentListSections';
import { TypeTabs } from '../../components/TypeTabs';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** The sections in which the user has something to count or to review. */
export const TaskAEListSections = () => (
  <AEComponentListSections
    subtitle="Central de Tarefas"
    tasks={useTaskAE().tasksOfOpenTab}
    path="/task/ae"
    eventPrefix="TAREF_AE"
  >
    <TypeTabs types={['pending', 'returned']} />
  </AEComponentListSections>
);
