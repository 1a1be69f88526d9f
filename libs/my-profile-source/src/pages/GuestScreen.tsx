import { claimBackButton, openInBrowser } from '@mobile/platform';
import { useEffect } from 'react';
import { FlagSelect } from '../components/FlagSelect';
import { flagsMap as publicSites } from './guest-sites';

/** For guests who haven't signed in: the group's banners, each with a link to its public site. */
export default function GuestScreen({ onBack }: { onBack(): void }) {
  // Before the sign-in there is no page shell to handle the phone's back button. The claim holds for good: it only has
  // the phone send the event.
  useEffect(() => {
    claimBackButton();
    document.addEventListener('backbutton', onBack);
    return () => document.removeEventListener('backbutton', onBack);
  }, [onBack]);

  return (
    <FlagSelect
      title="Conheça a nossa rede de lojas"
      onBack={onBack}
      onClickFlag={(idCRM) => {
        const site = publicSites[idCRM];
        if (site) void openInBrowser(site);
      }}
    />
  );
}
