import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { type ReactNode, useLayoutEffect } from 'react';
import type { ITaskSection } from '../rules/sections';
import { DEFAULT_SECTION_ORDER } from '../task-kinds';
import { hasActiveFilter } from './has-active-filter';
import type { ListPageProps, ListState } from './list-state';
import { SectionCards } from './SectionCards';
import { textTags } from './text-tags';
import { useRefreshListsOnOpen } from './use-refresh-lists-on-open';

interface SectionListProps extends ListPageProps {
  state: ListState;
  sections: ITaskSection[];
  /** Tags of the header beside the store's. */
  tags?: (string | undefined)[];
  hasStickyHeader?: boolean;
  /** Below the title. */
  children?: ReactNode;
  emptyState?: ReactNode;
  /** Off where the tabs below the title count the tasks. */
  showPendings?: boolean;
  /** Tabs below the title come and go: the header keeps room for them. */
  hasRoomForTabs?: boolean;
  /** In place of the sections, where another tab is open. */
  body?: ReactNode;
  footer?: ReactNode;
}

/** The sections of the store that have something to do. */
export function SectionList(props: SectionListProps) {
  const { state, sections, path, filterPath = `${path}/filter`, eventPrefix, tags = [] } = props;
  const { showPendings = true } = props;
  const { store, tasksMissing, setSelectedSection, handleAnalytics } = state;
  const { push } = useNavigation();
  // Whoever is back at the sections has left the chosen one.
  useLayoutEffect(() => setSelectedSection(undefined), [setSelectedSection]);
  useRefreshListsOnOpen();
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, ...tags)}
        title={props.title}
        subtitle={props.subtitle}
        sticky={props.hasStickyHeader}
        showPendings={showPendings && !tasksMissing}
        pendings={sections.reduce((sum, { count }) => sum + count, 0)}
        hasRoomForTabs={props.hasRoomForTabs}
        filterTop // shows the button that opens the filter page
        hasFilter={
          hasActiveFilter(state.countFilters) || state.sectionOrder !== DEFAULT_SECTION_ORDER
        }
        onClickFilter={() => {
          handleAnalytics(`${eventPrefix}_SECTION_FILTER`);
          // Has the filter page offer the orders of sections.
          push(filterPath, 'section');
        }}
      >
        {props.children}
      </HeaderSectionProductList>
      {props.body ?? (
        <SectionCards
          sections={sections}
          scrollResetKey={JSON.stringify([state.filter, state.sectionOrder])}
          onOpen={(section) => {
            setSelectedSection(section);
            handleAnalytics(`${eventPrefix}_PROD_LIST`, { section });
            push(`${path}/list/products`);
          }}
          missing={tasksMissing}
          emptyState={props.emptyState}
        />
      )}
      {props.footer}
    </XPage>
  );
}
