import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { CameraShot } from '../src';

/** Opens the camera, and lists what it hands over. */
export default function Camera() {
  const [isOpen, setOpen] = useState(false);
  const [calls, setCalls] = useState<string[]>([]);
  const call = (name: string) => setCalls((all) => [...all, name]);
  if (isOpen) {
    return (
      <div style={{ position: 'fixed', inset: 0 }}>
        <CameraShot
          onConfirm={(photo) => call(photo)}
          goBack={() => {
            call('voltar');
            setOpen(false);
          }}
        />
      </div>
    );
  }
  return (
    <>
      <h2>CameraShot</h2>
      <XButton text="Fotografar" onClick={() => setOpen(true)} />
      <output aria-label="Chamadas">{calls.join(', ')}</output>
    </>
  );
}
