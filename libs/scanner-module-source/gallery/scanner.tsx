import { lazyComponent } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

// The page shell takes the whole screen, and its styles with it, so it comes only when asked for.
const ScanningApp = lazyComponent(() => import('./scanner/ScanningApp'));

export default function Scanner() {
  const [isOpen, setOpen] = useState(false);
  if (isOpen) return <ScanningApp />;
  return (
    <>
      <h2>useScanner</h2>
      <XButton text="Abrir telas" onClick={() => setOpen(true)} />
    </>
  );
}
