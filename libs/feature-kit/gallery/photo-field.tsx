import { usePhoto } from '@mobile/feature-kit';
import { XButton, XImageUploader } from '@team_tovi/kelpa';
import { useState } from 'react';

/** One field stores its photo while the user fills in the form, the other with the form. */
export default function PhotoFields() {
  return (
    <>
      <PhotoField title="Enviada na hora" folder="agora/" upload="at once" />
      <PhotoField title="Enviada com o formulário" folder="depois/" upload="on sending" />
    </>
  );
}

function PhotoField(props: { title: string; folder: string; upload: 'at once' | 'on sending' }) {
  const { title, folder, upload } = props;
  /** Set by `at once` alone: with `on sending`, `send` gives it. */
  const [storedName, setStoredName] = useState<string>();
  const [sentName, setSentName] = useState<string>();
  const photo = usePhoto({
    folder,
    ean: 789, // begins the photo's name
    upload,
    stored: storedName,
    setStored: setStoredName,
  });
  if (photo.camera) return photo.camera;
  return (
    <>
      <h2>{title}</h2>
      <XImageUploader title={title} {...photo.uploader} />
      <XButton
        text={`Enviar: ${title}`}
        disabled={!photo.isReady}
        onClick={async () => setSentName((storedName ?? (await photo.send())) || 'nada')}
      />
      <output aria-label={`Recebido: ${title}`}>{sentName}</output>
    </>
  );
}
