import { useStoredPhoto } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

/** A page that shows one record after the other. Only the first record has no photo. */
export default function StoredPhoto() {
  const [record, setRecord] = useState(0);
  const address = useStoredPhoto({ _id: String(record), picture: record ? `${record}.jpeg` : '' });
  return (
    <>
      <XButton text="Próximo" onClick={() => setRecord(record + 1)} />
      <output aria-label="Foto">{address ?? 'sem foto'}</output>
    </>
  );
}
