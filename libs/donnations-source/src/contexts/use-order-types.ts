import { DonnationsClient, type IDonnationType } from '@mobile/ondra-br-common-components';
import { useCallback, useRef, useState } from 'react';

/** Nothing when nobody has answered; `false` when the ERP refuses the user. */
type Answer = IDonnationType[] | false | undefined;

/** The orders that the user may create in the ERP. */
export function useOrderTypes(userAD?: string) {
  const [donnationTypes, setDonnationTypes] = useState<Answer>();
  const underWay = useRef<Promise<Answer>>(undefined);

  /** Who asks while the ERP is still being asked waits for that answer. */
  const loadTypes = useCallback((): Promise<Answer> => {
    const ask = async (): Promise<Answer> => {
      if (!userAD) return false;
      const { status, data } = await DonnationsClient.checkTypeOrder(userAD.toUpperCase());
      const answer = status >= 500 ? undefined : status < 400 && Array.isArray(data) && data;
      if (answer !== undefined) setDonnationTypes(answer);
      return answer;
    };
    underWay.current ??= ask().finally(() => {
      underWay.current = undefined;
    });
    return underWay.current;
  }, [userAD]);
  return { donnationTypes, loadTypes };
}
