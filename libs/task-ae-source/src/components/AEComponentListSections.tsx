import {
  type ListPageProps,
  SectionList,
  TASK_KINDS,
  TodaysAdjustmentDeadline,
} from '@mobile/task-kind';
import { type ReactNode, useMemo } from 'react';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { mountSection as countBySection } from '../workflow/mount-section';

interface AEComponentListSectionsProps extends Omit<ListPageProps, 'title'> {
  tasks: IStockAdjustment[];
  /** Below the title. */
  children?: ReactNode;
  /** Below the deadline. */
  period?: ReactNode;
  emptyState?: ReactNode;
  footer?: ReactNode;
}

/** The sections of the store that have something to adjust. */
export function AEComponentListSections(props: AEComponentListSectionsProps) {
  const { tasks, children, period, ...more } = props;
  const state = useTaskAE();
  const { sectionOrder } = state;
  const sections = useMemo(() => countBySection(tasks, sectionOrder), [tasks, sectionOrder]);
  return (
    <SectionList
      state={state}
      sections={sections}
      title={TASK_KINDS.ae.title}
      hasStickyHeader
      {...more}
    >
      {children}
      {tasks.length > 0 && <TodaysAdjustmentDeadline />}
      {period}
    </SectionList>
  );
}
