import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import { EmptyList, textTags, useRefreshListsOnOpen } from '@mobile/task-kind';
import { XBody, XBox, XCard, XPage } from '@team_tovi/kelpa';
import { useLayoutEffect } from 'react';
import { useTaskAEA } from '../contexts/AEAProvider';
import { getOriginTitle, ORIGINS } from '../workflow/origins';

/** The first page of tasks and approvals: a card for each origin, with the number of its tasks. */
export function TaskAEAHome() {
  const { store, area, filteredTasks, tasksMissing, ...state } = useTaskAEA();
  const { setOrigin, setSelectedSection, handleAnalytics } = state;
  const { push } = useNavigation();
  // On this page the user has yet to choose an origin and a section.
  useLayoutEffect(() => {
    setOrigin(undefined);
    setSelectedSection(undefined);
  }, [setOrigin, setSelectedSection]);
  useRefreshListsOnOpen();
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id)}
        title="Alerta de Estoque Atacado"
        subtitle={area.subtitle}
        showPendings={!tasksMissing}
        pendings={filteredTasks.length}
      />
      {tasksMissing ? (
        <EmptyList missing={tasksMissing} />
      ) : (
        <XBody>
          <XBox gap="m">
            {ORIGINS.map((origin) => (
              <XCard
                key={origin}
                size="l"
                symbol="generic-neutral"
                title={getOriginTitle(origin)}
                count={filteredTasks.filter((task) => task.origin === origin).length || undefined}
                onClick={() => {
                  setOrigin(origin);
                  handleAnalytics('TAREF_AEA_SEC_LIST');
                  push(`${area.path}/list/sections`);
                }}
              />
            ))}
          </XBox>
        </XBody>
      )}
    </XPage>
  );
}
