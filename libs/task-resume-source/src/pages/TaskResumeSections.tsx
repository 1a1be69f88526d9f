import { useNavigation } from '@mobile/feature-kit';
import { DEFAULT_SECTION_ORDER, sortSections } from '@mobile/task-kind';
import { XPage } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { Navigate } from 'react-router-dom';
import { DrillDownHeader } from '../components/DrillDownHeader';
import { Sections } from '../components/Sections';
import { useResume } from '../contexts/resume';
import { useSections } from '../contexts/use-sections';
import { initialOrder } from '../kinds/initial-order';
import { hasActiveFilters } from '../pipelines/active-filters';

export function TaskResumeSections() {
  const { currentTask } = useResume();
  // After a reload no kind is chosen.
  return currentTask.activeType ? <KindSections /> : <Navigate to="/menu/task/resume" replace />;
}

/** The sections of the chosen stores that have something to do for a kind. */
function KindSections() {
  const { currentTask, setCurrentTask, filter, sectionOrder, setTaskOrderBy } = useResume();
  const { activeType } = currentTask;
  const { sections, total, hasFailed, refetch } = useSections();
  const { push } = useNavigation();
  const sorted = useMemo(
    () => sections && sortSections(sections, sectionOrder),
    [sections, sectionOrder],
  );
  return (
    <XPage>
      <DrillDownHeader
        title="Resumo de Tarefas"
        listLevel="section"
        hasFilter={hasActiveFilters(filter, activeType) || sectionOrder !== DEFAULT_SECTION_ORDER}
        count={total}
      />
      <Sections
        sections={sorted}
        hasFailed={hasFailed}
        onRetry={refetch}
        onOpen={(activeSection) => {
          setCurrentTask({ ...currentTask, activeSection });
          setTaskOrderBy(initialOrder(activeType));
          push('/menu/task/resume/product-list');
        }}
      />
    </XPage>
  );
}
