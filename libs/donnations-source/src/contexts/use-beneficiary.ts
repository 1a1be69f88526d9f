import { latest, notify } from '@mobile/feature-kit';
import type { IDonnation } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { findBeneficiary } from '../donation/find-beneficiary';

/** Looks up the beneficiary. The answer is dropped if the user has typed another number or left the page meanwhile. */
export function useBeneficiary(change: (found: Partial<IDonnation>) => void) {
  const [isSearching, setSearching] = useState(false);
  const [search] = useState(() =>
    latest(async (isNewest, cpfCnpj: string) => {
      setSearching(true);
      const { beneficiary, problem } = await findBeneficiary(cpfCnpj);
      if (!isNewest()) return;
      setSearching(false);
      change(beneficiary);
      if (problem) notify(...problem);
    }),
  );
  useEffect(() => search.drop, [search]);
  function forget() {
    search.drop();
    setSearching(false);
  }
  return { isSearching, search, forget };
}
