import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import { FIRST_SECTION_ORDER, NothingPending, SectionCards, textTags } from '@mobile/task-kind';
import { XPage } from '@team_tovi/kelpa';
import { type ReactNode, useLayoutEffect, useMemo } from 'react';
import { useTaskAE } from '../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../stock-adjustment';
import { mountSection } from '../workflow/mount-section';
import { Deadline } from './Deadline';
import { EmptyList } from './EmptyList';

interface SectionsPageProps {
  subtitle: string;
  tasks: IStockAdjustment[];
  /** Below the title. */
  children?: ReactNode;
  toFilter: { path: string; event: string };
  toProducts: { path: string; event: string };
  /** Said when there are no tasks. */
  nothing?: string;
  footer?: ReactNode;
}

/** Where in the store there is something to adjust. */
export function SectionsPage(props: SectionsPageProps) {
  const { subtitle, tasks, children, toFilter, toProducts, nothing, footer } = props;
  const { store } = useProfile();
  const { sectionOrder, countFilters, setSelectedSection, handleAnalytics } = useTaskAE();
  const { push } = useNavigation();
  useLayoutEffect(() => setSelectedSection(undefined), [setSelectedSection]);
  const sections = useMemo(() => mountSection(tasks, sectionOrder), [tasks, sectionOrder]);
  const open = (section: string) => {
    setSelectedSection(section);
    handleAnalytics(toProducts.event, { section });
    push(toProducts.path);
  };
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id)}
        title="Ajuste de Estoque"
        subtitle={subtitle}
        sticky
        showPendings
        pendings={tasks.length}
        filterTop
        hasFilter={
          Object.values(countFilters).some(Boolean) || sectionOrder !== FIRST_SECTION_ORDER
        }
        onClickFilter={() => {
          handleAnalytics(toFilter.event);
          push(toFilter.path, 'section');
        }}
      >
        {children}
        {tasks.length > 0 && <Deadline />}
      </HeaderSectionProductList>
      {sections.length ? (
        <SectionCards sections={sections} open={open} />
      ) : (
        <EmptyList>
          <NothingPending subtitle={nothing} />
        </EmptyList>
      )}
      {footer}
    </XPage>
  );
}
