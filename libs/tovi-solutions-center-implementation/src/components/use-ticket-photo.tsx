import { ensureCameraPermission, usePhotoLibrary } from '@mobile/feature-kit';
import { CameraShot } from '@mobile/ondra-br-common-components';
import { useState } from 'react';

/**
 * Holds a ticket's photo, from the camera or the phone's library. No page offers it yet: comments go out as text alone.
 */
export function useTicketPhoto() {
  const [urlImg, setUrlImg] = useState<string>();
  const [isCameraOpen, setIsCameraOpen] = useState(false);
  // The picture may be of another type: what shows it finds that out.
  const library = usePhotoLibrary((picture) => setUrlImg(`data:image/png;base64,${picture}`));
  return {
    /** The photo, for `XImageUploader`. */
    files: urlImg ? [{ name: 'Foto', status: 'completed' as const, removable: true, urlImg }] : [],
    removePhoto: () => setUrlImg(undefined),
    async getNewPhoto() {
      if (!(await ensureCameraPermission())) return;
      // A picture that the phone still fetches from the cloud would replace the photo later on.
      library.cancelPick();
      setIsCameraOpen(true);
    },
    async getPhotoFromLibrary() {
      // The group offers the library, too, only where the camera is allowed.
      if (await ensureCameraPermission()) await library.pick();
    },
    /** The open camera, which the page shows in place of everything else. */
    camera: isCameraOpen && (
      <CameraShot
        goBack={() => setIsCameraOpen(false)}
        // `CameraShot` calls `goBack` afterwards.
        onConfirm={(photo) => setUrlImg(`data:image/jpeg;base64,${photo}`)}
      />
    ),
  };
}
