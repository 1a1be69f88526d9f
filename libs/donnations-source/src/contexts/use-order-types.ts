import { useLazyFetch } from '@mobile/feature-kit';
import { DonnationsClient, type IDonnationType } from '@mobile/ondra-br-common-components';
import { useCallback, useRef, useState } from 'react';

/** `undefined` while the ERP hasn't answered, `false` when it says that the user may create no orders. */
type Answer = IDonnationType[] | false | undefined;

function parseAnswer({ status, data }: { status: number; data: unknown }): Answer {
  if (status >= 500) return undefined;
  return status < 400 && Array.isArray(data) && data;
}

/** The order types that the user may create in the ERP. Each donation has one. */
export function useOrderTypes(userAD?: string) {
  const [donnationTypes, setDonnationTypes] = useState<Answer>();
  const pendingFetch = useRef<Promise<Answer>>(undefined);
  const fetchTypes = useLazyFetch(async ({ readFrom }, login: string): Promise<Answer> => {
    const answer = parseAnswer(
      await readFrom(DonnationsClient).checkTypeOrder(login.toUpperCase()),
    );
    // A later refusal doesn't replace known types: if the user has lost the right, the ERP refuses the order itself.
    if (answer !== undefined) setDonnationTypes((known) => answer || known || false);
    return answer;
  });

  /** Asks the ERP, or waits for an answer on its way. */
  const loadTypes = useCallback(async (): Promise<Answer> => {
    if (!userAD) return false;
    pendingFetch.current ??= fetchTypes(userAD).finally(() => {
      pendingFetch.current = undefined;
    });
    return pendingFetch.current;
  }, [userAD, fetchTypes]);
  return { donnationTypes, loadTypes };
}
