import { notify, takeLatest } from '@mobile/feature-kit';
import type { IDonnation } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { findBeneficiary } from '../donation/find-beneficiary';

/**
 * Drops the answer if the user has typed another number or left the page meanwhile.
 *
 * @param onAnswer is given empty fields if nobody was found. Later renders can't replace it
 */
export function useBeneficiary(onAnswer: (beneficiary: Partial<IDonnation>) => void) {
  const [isSearching, setSearching] = useState(false);
  const [search] = useState(() =>
    takeLatest(async (isLatest, cpfCnpj: string) => {
      setSearching(true);
      const { beneficiary, problem } = await findBeneficiary(cpfCnpj);
      if (!isLatest()) return;
      setSearching(false);
      onAnswer(beneficiary);
      if (problem) notify(...problem);
    }),
  );
  useEffect(() => search.cancel, [search]);
  function cancel() {
    search.cancel();
    setSearching(false);
  }
  return { isSearching, search, cancel };
}
