import { XImageUploader } from '@team_tovi/kelpa';
import { useTicketPhoto } from '../src/components/use-ticket-photo';

/** A ticket's photo, which no page offers yet: comments go out as text alone. */
export default function TicketPhoto() {
  const photo = useTicketPhoto();
  if (photo.camera) return photo.camera;
  return (
    <XImageUploader
      title="Foto do ticket"
      files={photo.files}
      onCamera={photo.getNewPhoto}
      onLibrary={photo.getPhotoFromLibrary}
      onRemove={photo.removePhoto}
    />
  );
}
