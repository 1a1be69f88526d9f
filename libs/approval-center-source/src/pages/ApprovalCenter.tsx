import { LoadFailed, useGoBack, useNavigation, usePreload } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  XAlert,
  XBody,
  XBox,
  XButton,
  XCard,
  XEmptyState,
  XHeader,
  XPage,
  XSkeleton,
  XVSpace,
} from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { useApproval } from '../contexts/use-approval';
import { KINDS } from '../kinds';
import styles from './ApprovalCenter.module.css';

/** All that waits for the user's approval, kind by kind. */
export function ApprovalCenter() {
  const { userAD } = useProfile();
  const approvals = useApproval();
  const { retryFailed, fetchMissingLists, failedTitles, hasMissingLists, areListsKnown } =
    approvals;
  const { push } = useNavigation();
  const goBack = useGoBack();
  const shown = KINDS.filter(
    (kind) => approvals[kind.loadingName] || approvals[kind.countName] > 0,
  );
  const isLoading = shown.some((kind) => approvals[kind.loadingName]);
  usePreload(shown.map(({ path }) => ({ open: { path } })));

  useEffect(() => {
    if (hasMissingLists) void fetchMissingLists(userAD);
  }, [hasMissingLists, fetchMissingLists, userAD]);

  const notice = `Não foi possível carregar: ${failedTitles}`;
  const tryAgain = () => void retryFailed(userAD);
  return (
    <XPage>
      <XHeader title="Central de Aprovações" onBack={goBack} sticky />
      {shown.length > 0 ? (
        <XBody>
          <XBox gap="m">
            {shown.map((kind) =>
              approvals[kind.loadingName] ? (
                <XSkeleton key={kind.path} type="image" size="l" width="xl" />
              ) : (
                <XCard
                  key={kind.path}
                  title={kind.title}
                  symbol={kind.symbol}
                  count={approvals[kind.countName]}
                  onClick={() => push(kind.path, kind.getRouteState?.(userAD))}
                />
              ),
            )}
            {failedTitles && !isLoading && (
              <div className={styles.notice}>
                <XAlert type="warning" title={notice}>
                  <XButton
                    type="outline"
                    size="s"
                    icon="refresh-cw-outline"
                    text="Tentar novamente"
                    onClick={tryAgain}
                  />
                </XAlert>
              </div>
            )}
          </XBox>
          <XVSpace size="l" />
        </XBody>
      ) : (
        <XBody isFull skeleton={!failedTitles && !areListsKnown}>
          {failedTitles ? (
            <LoadFailed title={notice} onRetry={tryAgain} />
          ) : (
            <XEmptyState
              type="up-to-date"
              title="Você tem tudo em ordem"
              subtitle="Não há aprovações pendentes"
              centered
            />
          )}
        </XBody>
      )}
    </XPage>
  );
}
