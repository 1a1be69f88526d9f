import {
  LoadFailed,
  useGoBack,
  useLeavePage,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XBody, XButton, XEmptyState, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useParams } from 'react-router-dom';
import { dbSumary } from '../../clients/databases';
import { ChecklistTabs } from '../../components/ChecklistTabs';
import { ProgressBar } from '../../components/ProgressBar';
import { useChecklist } from '../../contexts/use-checklist';
import { useLoadChecklist } from '../../contexts/use-load-checklist';
import { type Daily, type DailyCategory, getFinishedState } from '../../daily';
import { routes } from '../../routes';
import { showSnack } from '../../show-snack';
import { finishChecklist, notifyManagers } from '../../sync/finish-checklist';
import { ActivitiesContainer } from './ActivitiesContainer';
import { checklistTitle } from './checklist-title';
import { useHasSyncPending } from './use-has-sync-pending';

const countUnanswered = ({ items = [] }: DailyCategory, { resolutions = [] }: Daily) =>
  items.filter(({ id }) => !resolutions.some((resolution) => resolution.id === id)).length;

/** One checklist, with a tab for each category of activities. It is finished here. */
export function DailyPage() {
  const { id = '' } = useParams();
  const {
    store,
    dailyChecklists,
    isSynchronizing,
    showChange,
    handleAnalytics,
    activeTab,
    setActiveTab,
  } = useChecklist();
  const { isConnected } = useProfile();
  const { data: checklist, isMissing, isOver, refetch } = useLoadChecklist(id);
  const hasSyncPending = useHasSyncPending(checklist);
  /** Answers wait to be sent, or the device hasn't told yet whether any do. */
  const mayHaveUnsent = hasSyncPending !== false;
  const showsUnsentNotice = hasSyncPending && !isSynchronizing;
  const { push } = useNavigation();
  const leave = useLeavePage();
  /** The lists' record has the title and the counts before the checklist itself is loaded. */
  const summary = dailyChecklists?.find(({ _id }) => _id === id);
  const known = checklist ?? summary;
  const title = checklistTitle(known);
  const isLoading = !checklist && !isMissing;
  // The remembered tab may be of another checklist, which had more tabs.
  const tab = checklist?.categories?.[activeTab] ? activeTab : 0;
  const category = checklist?.categories?.[tab];

  async function finish(finished: Daily, name: string) {
    await withOverlay('Por favor aguarde...', async () => {
      const outcome = await finishChecklist(finished);
      if (outcome === 'failed') {
        showSnack('error', 'Falha ao tentar finalizar checklist, tente novamente mais tarde!');
        return;
      }
      // If a colleague was first, their phone tells the managers.
      if (outcome === 'finished') {
        void notifyManagers(finished, name);
        handleAnalytics(`CHECKLIST_${finished.type}_DAILY_COMPLET`);
      }
      showSnack('success', 'Checklist finalizado com sucesso');
      leave();
      void refetch(); // brings the new state into the device's copy
      // Or the phone would offer the checklist again while it is offline.
      dbSumary.remove(finished._id);
      showChange({ _id: finished._id, state: getFinishedState(finished) });
    });
  }

  return (
    <XPage>
      <XHeader
        sticky
        title={title}
        skeleton={isLoading && !title}
        tags={[{ text: store?.Loja.id ?? '', type: 'text' }]}
        onBack={useGoBack()}
      >
        {!isMissing && (
          <>
            <ProgressBar completed={known?.completed} total={known?.total} />
            <ChecklistTabs
              tabs={checklist?.categories?.map((it, at) => ({
                key: String(at),
                label: it.category,
                count: countUnanswered(it, checklist),
              }))}
              defaultKey={String(tab)}
              onTabChange={(key) => setActiveTab(Number(key))}
            />
          </>
        )}
      </XHeader>
      <XBody isFull={isMissing} skeleton={isLoading}>
        {isMissing &&
          (isOver ? (
            <XEmptyState
              type="not-found"
              title="O dia deste checklist terminou"
              subtitle="As respostas salvas foram mantidas."
              centered
            />
          ) : (
            <LoadFailed
              title="Não foi possível carregar o checklist"
              onRetry={() => void refetch()}
            />
          ))}
        {checklist && category && (
          <ActivitiesContainer
            data={category.items ?? []}
            category={category.category}
            resolutions={checklist.resolutions ?? []}
            hasSync={showsUnsentNotice}
            keepsNoticeRoom={mayHaveUnsent}
            onClickItem={(item, position) => push(routes.activity(id, item.id), { info: position })}
          />
        )}
      </XBody>
      {checklist && title && (
        <XFooter>
          <XButton
            type="solid"
            size="xl"
            text={`Terminar ${title.toLowerCase()}`}
            disabled={checklist.pending > 0 || mayHaveUnsent || !isConnected}
            onClick={() => finish(checklist, title)}
          />
        </XFooter>
      )}
    </XPage>
  );
}
