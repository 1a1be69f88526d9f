import { useDraft } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useEffect, useState } from 'react';
import { resumeBinding } from './forms/bind-protocol';
import { createPage, gatheredOn, NOTHING_GATHERED, type Page } from './page-state';

/** The page's state. If the app ends, the gathered invoices and the driver's data are there again at its next start. */
export function usePage(): Page {
  const { storeName = '' } = useProfile();
  const draft = { storeId: storeName, subject: 'truck', form: 'protocol' };
  const [kept, keep] = useDraft(draft, NOTHING_GATHERED);
  const [page] = useState(() => createPage(kept));
  useEffect(() => page.state.subscribe(() => void keep(gatheredOn(page))), [page, keep]);
  useEffect(() => resumeBinding(page), [page]);
  return page;
}
