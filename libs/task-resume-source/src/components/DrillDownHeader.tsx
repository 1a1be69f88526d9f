import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { getKindInfo } from '@mobile/task-kind';
import { XHeader } from '@team_tovi/kelpa';
import { useResume } from '../contexts/resume';
import { PendingLine } from './PendingLine';

interface DrillDownHeaderProps {
  title: string;
  subtitle?: string;
  /** What the list holds, and the filter page sorts. */
  listLevel: 'section' | 'product';
  hasFilter: boolean;
  /** How many tasks wait; undefined until that is known. */
  count?: number;
}

/** The header of a list on the way down from all stores to one task. */
export function DrillDownHeader(props: DrillDownHeaderProps) {
  const { title, subtitle, listLevel, hasFilter, count } = props;
  const { currentTask } = useResume();
  const { push } = useNavigation();
  const kind = getKindInfo(currentTask.activeType);
  return (
    <XHeader
      title={title}
      subtitle={subtitle}
      tags={[{ type: 'text', text: kind.filterTitle ?? kind.title }]} // as on the filter page
      onBack={useGoBack()}
      filterTop
      hasFilter={hasFilter}
      onClickFilter={() => push('/menu/task/resume/filter', listLevel)}
    >
      <PendingLine count={count} />
    </XHeader>
  );
}
