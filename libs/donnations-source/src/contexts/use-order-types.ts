import { useLookUp } from '@mobile/feature-kit';
import { DonnationsClient, type IDonnationType } from '@mobile/ondra-br-common-components';
import { useCallback, useRef, useState } from 'react';

/** Nothing when nobody has answered; `false` when the ERP refuses the user. */
type Answer = IDonnationType[] | false | undefined;

/** The orders that the user may create in the ERP. */
export function useOrderTypes(userAD?: string) {
  const [donnationTypes, setDonnationTypes] = useState<Answer>();
  const underWay = useRef<Promise<Answer>>(undefined);
  const ask = useLookUp(async ({ from }, login: string): Promise<Answer> => {
    const { status, data } = await from(DonnationsClient).checkTypeOrder(login.toUpperCase());
    const answer = status >= 500 ? undefined : status < 400 && Array.isArray(data) && data;
    // What is known stays where it can't be had anew: the ERP refuses orders by itself.
    if (answer !== undefined) setDonnationTypes((known) => answer || known || answer);
    return answer;
  });

  /** Who asks while the ERP is still being asked waits for that answer. */
  const loadTypes = useCallback(async (): Promise<Answer> => {
    if (!userAD) return false;
    underWay.current ??= ask(userAD).finally(() => {
      underWay.current = undefined;
    });
    return underWay.current;
  }, [userAD, ask]);
  return { donnationTypes, loadTypes };
}
