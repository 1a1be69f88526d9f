import { blockBackButton, camera, platformName } from '@mobile/platform';
import { Api, XPage } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent, useState } from 'react';
import { CameraShotAndroidWeb } from './CameraShotAndroidWeb';

export interface CameraShotProps {
  /** Called when the camera is done, to take it off the screen. */
  goBack(): void;
  /** Gets the photo as Base64 text of a JPEG, before `goBack`. */
  onConfirm(photo: string): void;
}

/** Takes one photo, in place of the page that wants it. */
export function CameraShot(props: CameraShotProps) {
  // The system's camera is used on iPhones, unless a picture of the library is still to come: an iPhone would hand that
  // over in place of the photo.
  const [usesSystemCamera] = useState(() => platformName() === 'ios' && !camera.isFetching());
  return usesSystemCamera ? <SystemCamera {...props} /> : <CameraShotAndroidWeb {...props} />;
}

function SystemCamera({ goBack, onConfirm }: CameraShotProps) {
  const takePhoto = useEffectEvent(async () => {
    try {
      const photo = await camera.takePhoto();
      if (photo) onConfirm(photo);
    } catch (error) {
      console.error('CameraPreviewStartError:', error);
      Api.snackbar.error({ text: 'Erro ao capturar foto.' });
    }
    goBack();
  });
  useEffect(() => {
    takePhoto();
    // Its page is in sight until the camera has come up, and again until the photo is there, which a swipe would lose.
    return blockBackButton();
  }, []);
  return <XPage style={{ background: 'black' }} />;
}
