import { useStoredPhoto } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

/** Shows one record after the other: none may have the photo of the one before. The first has none. */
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
