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
  XVSpace,
} from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { useApproval } from '../contexts/use-approval';
import { KINDS } from '../kinds';
import styles from './ApprovalCenter.module.css';
import { usePlacedKinds } from './use-placed-kinds';

/** All that waits for the user's approval, with a card for each kind. */
export function ApprovalCenter() {
  const { userAD } = useProfile();
  const approvals = useApproval();
  const { fetchFailed, fetchUnasked, failed, hasUnasked, isKnown } = approvals;
  const { push } = useNavigation();
  const goBack = useGoBack();
  const waiting = KINDS.filter((kind) => approvals[kind.count] > 0);
  const placed = usePlacedKinds(waiting, isKnown);
  const loading = KINDS.filter((kind) => approvals[kind.loading]);
  /** These have a placeholder below the cards. */
  const coming = loading.filter((kind) => !placed.includes(kind));
  usePreload(waiting.map(({ path }) => ({ open: { path } })));

  useEffect(() => {
    if (hasUnasked) void fetchUnasked(userAD);
  }, [hasUnasked, fetchUnasked, userAD]);

  const notice = `Não foi possível carregar: ${failed}`;
  const tryAgain = () => void fetchFailed(userAD);
  return (
    <XPage>
      <XHeader title="Central de Aprovações" onBack={goBack} sticky />
      {placed.some((kind) => waiting.includes(kind)) ? (
        <XBody>
          <XBox gap="m">
            {[...placed, ...coming].map((kind) => {
              const count = approvals[kind.count];
              const isLoading = approvals[kind.loading] && count === 0;
              return (
                <XCard
                  key={kind.count}
                  skeleton={isLoading}
                  disabled={count === 0 && !isLoading}
                  chevron={count > 0}
                  title={kind.title}
                  symbol={kind.symbol}
                  count={count || undefined}
                  onClick={() => push(kind.path, kind.state?.(userAD))}
                />
              );
            })}
            {/* Below all cards, so that it pushes none of them away from under a finger. */}
            {failed && loading.length === 0 && (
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
        <XBody isFull skeleton={loading.length > 0 || waiting.length > 0 || (!failed && !isKnown)}>
          {failed ? (
            <LoadFailed title={notice} load={tryAgain} />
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
