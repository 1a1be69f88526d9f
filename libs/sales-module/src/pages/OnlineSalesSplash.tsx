import { useGoBack } from '@mobile/feature-kit';
import { XBody, XBox, XHeader, XPage, XSkeleton, XVSpace } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import type { IOnlineSalesEntry } from '../records';
import { useSales, useSession } from '../state/use-sales';
import { resetStepCount } from '../storage/step-counter';

const SKELETON_KEYS = Array.from({ length: 10 }, (_, index) => index);

/** The module's entry: placeholders until the user's access is known, then their first screen. */
export function OnlineSalesSplash() {
  const { settings } = useSession().session;
  const { initStateRouter: userAccess, history } = useSales();
  const goBack = useGoBack();
  useEffect(() => {
    void resetStepCount();
    const start = userAccess.perm && settings.firstScreenPath(userAccess as IOnlineSalesEntry);
    if (start) history.replace(start);
  }, [userAccess, settings, history]);
  return (
    <XPage>
      <XHeader skeleton title="" tags={[{ type: 'text', text: '' }]} onBack={goBack} />
      <XBody>
        <XVSpace size="m" />
        <XSkeleton type="image" size="xl" width="xl" />
        <XVSpace size="l" />
        <XSkeleton type="text" size="m" width="m" />
        <XVSpace size="l" />
        <XBox gap="m">
          {SKELETON_KEYS.map((key) => (
            <XSkeleton key={key} type="image" size="xl" width="xl" />
          ))}
        </XBox>
      </XBody>
    </XPage>
  );
}
