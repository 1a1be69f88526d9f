import { useDraft } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useEffect, useState } from 'react';
import { offerToResumeBinding } from './forms/bind-protocol';
import {
  createPageStore,
  getStoredState,
  INITIAL_STORED_STATE,
  type PageStore,
} from './page-store';

/** The page's state. If the app ends, the gathered invoices and the driver's data are there again at its next start. */
export function usePageStore(): PageStore {
  const { storeName: storeId = '' } = useProfile();
  const draft = { storeId, subject: 'truck', form: 'protocol' };
  const [stored, setStored] = useDraft(draft, INITIAL_STORED_STATE);
  const [page] = useState(() => createPageStore(stored));
  useEffect(
    () => page.state.subscribe(() => void setStored(getStoredState(page))),
    [page, setStored],
  );
  useEffect(() => offerToResumeBinding(page), [page]);
  return page;
}
