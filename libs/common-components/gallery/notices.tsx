import { useState } from 'react';
import { AlertTimeLeft, NotFound } from '../src';

export default function Notices() {
  const [hasTime, setHasTime] = useState<boolean>();
  return (
    <>
      <h2>AlertTimeLeft</h2>
      <output aria-label="No prazo">{String(hasTime)}</output>
      <AlertTimeLeft hourToInitShow={12} hourToExpire={17} onChange={setHasTime} />

      <h2>NotFound</h2>
      <div style={{ display: 'flex', height: 360 }}>
        <NotFound
          title="Nenhum produto contado"
          subtitle="Escaneie o primeiro produto da nota para começar."
        />
      </div>
    </>
  );
}
