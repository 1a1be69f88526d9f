import { LoadFailed, useGoBack, useNavigation } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XBody, XButton, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { useParams } from 'react-router-dom';
import { ANSWERS } from '../../answers';
import { ChecklistTabs } from '../../components/ChecklistTabs';
import { PleaseWait } from '../../components/PleaseWait';
import { text } from '../../locales';
import { revisionLabel } from '../../review/revision-label';
import { routes } from '../../routes';
import { answersByTab, TABS } from './answers-by-tab';
import { FinishDialog } from './FinishDialog';
import { ReviewedAnswers } from './ReviewedAnswers';
import { useStoreDay } from './use-store-day';

/** The answers to one checklist, with a tab for each kind of answer. The store's manager ends the revision here. */
export function RevisionPage() {
  const { role = '', store = '', date = '', type } = useParams();
  const { userPerm } = useProfile();
  const { push } = useNavigation();
  const { day, hasFailed, refetch } = useStoreDay(store, date);
  const [tab, setTab] = useState(0);
  const [isFinishing, setIsFinishing] = useState(false);
  const kind = type === 'OPEN' ? 'OPEN' : 'CLOSE';
  const checklist = day?.[kind];
  const answers = useMemo(() => checklist && answersByTab(checklist), [checklist]);
  // Anybody can write another role into the address.
  const isManager = role === 'manager' && userPerm.userDefinition.managerStores.includes(store);
  return (
    <XPage>
      <XHeader
        sticky
        title={text(`STORE_${kind}`)}
        tags={[
          { text: store, type: 'text' },
          { text: revisionLabel(role), type: 'text' },
        ]}
        onBack={useGoBack()}
      >
        <ChecklistTabs
          tabs={TABS.map((answer, at) => ({
            key: String(at),
            label: ANSWERS[answer].reviewLabel,
            count: answers?.[at]?.length,
          }))}
          defaultKey={String(tab)}
          onTabChange={(key) => setTab(Number(key))}
        />
      </XHeader>
      {checklist && answers ? (
        <ReviewedAnswers
          answers={answers[tab] ?? []}
          tab={tab}
          unanswered={checklist.pending}
          openDetail={(item) =>
            push(routes.managerDetail({ role, store, date }, kind, item.id), { item })
          }
        />
      ) : (
        <XBody isFull={hasFailed}>
          {!day && (hasFailed ? <LoadFailed onRetry={refetch} /> : <PleaseWait />)}
        </XBody>
      )}
      {isManager && checklist?.state === 'REVISION' && (
        <XFooter>
          <XButton size="xl" text="Finalizar revisão" onClick={() => setIsFinishing(true)} />
        </XFooter>
      )}
      {isFinishing && checklist && (
        <FinishDialog checklist={checklist} onClose={() => setIsFinishing(false)} />
      )}
    </XPage>
  );
}
