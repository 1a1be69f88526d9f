import { useStoredPhoto } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

/** One page that shows a record after the other. */
export default function StoredPhoto() {
  const [place, setPlace] = useState(0);
  const address = useStoredPhoto({ _id: String(place), picture: place ? `${place}.jpeg` : '' });
  return (
    <>
      <XButton text="Próximo" onClick={() => setPlace(place + 1)} />
      <output aria-label="Foto">{address ?? 'sem foto'}</output>
    </>
  );
}
