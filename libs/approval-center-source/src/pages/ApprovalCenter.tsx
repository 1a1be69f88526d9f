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

/** All that waits for the user's approval, a card a kind. */
export function ApprovalCenter() {
  const { userAD } = useProfile();
  const approvals = useApproval();
  const { fetchFailed, fetchUnasked, failed, hasUnasked, isKnown } = approvals;
  const { push } = useNavigation();
  const goBack = useGoBack();
  const shown = KINDS.filter((kind) => approvals[kind.loading] || approvals[kind.count] > 0);
  usePreload(shown.map(({ path }) => ({ open: { path } })));

  useEffect(() => {
    if (hasUnasked) void fetchUnasked(userAD);
  }, [hasUnasked, fetchUnasked, userAD]);

  const notice = `Não foi possível carregar: ${failed}`;
  const tryAgain = () => void fetchFailed(userAD);
  return (
    <XPage>
      <XHeader title="Central de Aprovações" onBack={goBack} sticky />
      {shown.length === 0 ? (
        <XBody isFull skeleton={!failed && !isKnown}>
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
      ) : (
        <XBody>
          <XBox gap="m">
            {failed && (
              <XAlert type="warning" title={notice}>
                <XButton
                  type="outline"
                  size="s"
                  icon="refresh-cw-outline"
                  text="Tentar novamente"
                  onClick={tryAgain}
                />
              </XAlert>
            )}
            {shown.map((kind) => (
              <XCard
                key={kind.count}
                skeleton={approvals[kind.count] === 0}
                title={kind.title}
                symbol={kind.symbol}
                count={approvals[kind.count]}
                onClick={() => push(kind.path, kind.state?.(userAD))}
              />
            ))}
          </XBox>
          <XVSpace size="l" />
        </XBody>
      )}
    </XPage>
  );
}
