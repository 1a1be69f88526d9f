import { lazyComponent } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

// This app inside the gallery fills the whole screen, and its styles change the gallery's look. So it is loaded only
// when opened.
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
