import { useStoredPhoto } from '@mobile/feature-kit';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';

/** A page that shows one record after the other. Only the first record has no photo. */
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
