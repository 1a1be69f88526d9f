import { lazyComponent } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

// This app inside the gallery fills the whole screen, and its styles change the gallery's look. So it is loaded only
// when opened.
const HostingApp = lazyComponent(() => import('./task-buttons/HostingApp'));

/** Shows the cards that this module lends to others (`TaskButtons`) on another module's page. */
export default function TaskButtons() {
  const [isOpen, setOpen] = useState(false);
  if (isOpen) return <HostingApp />;
  return (
    <>
      <h2>TaskButtons</h2>
      <XButton text="Abrir produto" onClick={() => setOpen(true)} />
    </>
  );
}
