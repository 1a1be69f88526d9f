import { lazyComponent } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

// Fills the whole screen and changes the gallery's look, so it is loaded only when opened.
const HostingApp = lazyComponent(() => import('./shelf-alerts/HostingApp'));

/** The detail screens of shelf alerts. Other modules show them by `ProductDetail`. */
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
