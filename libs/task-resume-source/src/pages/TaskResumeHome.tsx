import { LoadFailed, useGoBack } from '@mobile/feature-kit';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import { clock, formatDateOrEmpty } from '@mobile/platform';
import { XBody, XBox, XHeader, XPage, XTabs } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { CardCapabilities } from '../components/CardCapabilities';
import { TabStats } from '../components/TabStats';
import { TabTasks } from '../components/TabTasks';
import { useResume } from '../contexts/resume';

const TABS = [
  { key: 'tasks', label: 'Tarefas', type: 'outline' as const },
  { key: 'stats', label: 'Estatísticas', type: 'outline' as const },
];

/** From the first of the month to today, by the stores' calendar. */
function formatPeriod(): string {
  const today = clock.today();
  const first = new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth(), 1));
  return [first, today].map((day) => formatDateOrEmpty(day)).join(' - ');
}

/** The first page of the summary: the choice of stores, and what they have done and have to do, kind by kind. */
export function TaskResumeHome() {
  const { setCurrentTask, handleAnalytics, areStoresMissing, retryStores } = useResume();
  const [tab, setTab] = useState(() => {
    const storedTab = SettingsClient.get('TAB_RESUME');
    return TABS.some(({ key }) => key === storedTab) ? (storedTab as string) : 'tasks';
  });
  useEffect(() => void SettingsClient.set('TAB_RESUME', tab).catch(() => undefined), [tab]);
  // Back on this page, no kind is chosen any more.
  useEffect(() => setCurrentTask({ activeType: '' }), [setCurrentTask]);

  const selectTab = (key: string) => {
    setTab(key);
    handleAnalytics(`RESUM_TAREF_${key.toUpperCase()}`);
  };
  return (
    <XPage>
      <XHeader
        title="Resumo de Tarefas"
        subtitle={tab === 'stats' ? `Período: ${formatPeriod()}` : undefined}
        onBack={useGoBack()}
        sticky
        // Lower down, the tabs would lie where the button was that led here: a quick tap could count as its second half.
        style={{ paddingBottom: 4 }}
      />
      {/* Too high to stay with the title. */}
      <XHeader>
        <XBox gap="m">
          <CardCapabilities />
          <XTabs tabs={TABS} defaultKey={tab} size="s" border="none" onTabChange={selectTab} />
        </XBox>
      </XHeader>
      <XBody isFull={areStoresMissing}>
        {areStoresMissing ? (
          <LoadFailed onRetry={retryStores} />
        ) : tab === 'stats' ? (
          <TabStats />
        ) : (
          <TabTasks />
        )}
      </XBody>
    </XPage>
  );
}
