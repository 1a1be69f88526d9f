import { claimBackButton, openOutside } from '@mobile/platform';
import { useEffect } from 'react';
import { FlagSelect } from '../components/FlagSelect';
import { flagsMap } from './guest-sites';

/** Who hasn't signed in may see the group's banners, each on its public site. */
export default function GuestScreen({ onBack }: { onBack(): void }) {
  // The page shell, which passes the phone's back button on to the other screens, isn't there yet.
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
        const site = flagsMap[idCRM];
        if (site) void openOutside(site);
      }}
    />
  );
}
