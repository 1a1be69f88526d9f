import { lazyComponent } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

// The page shell covers the whole gallery, so it is only loaded at a tap.
const ScanningApp = lazyComponent(() => import('./scanner/ScanningApp'));

/** The gallery's section for `useScanner`. The browser tests of the scanner begin here, too. */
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
