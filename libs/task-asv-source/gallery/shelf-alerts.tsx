import { lazyComponent } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

// The page shell takes the whole screen, and its styles with it, so it comes only when asked for.
const HostingApp = lazyComponent(() => import('./shelf-alerts/HostingApp'));

/** The gallery's entry for alerts whose screens other modules show. */
export default function ShelfAlerts() {
  const [isOpen, setOpen] = useState(false);
  if (isOpen) return <HostingApp />;
  return (
    <>
      <h2>ProductDetail</h2>
      <XButton text="Abrir alertas" onClick={() => setOpen(true)} />
    </>
  );
}
