import { camera, isPhotoUnavailable } from '@mobile/platform';
import { useEffect, useState } from 'react';
import { notify } from '../notify';
import { takeLatest } from '../take-latest';

const OUT_OF_REACH = 'A foto ainda não está neste aparelho. Tente novamente em instantes.';

/**
 * Lets the user choose a picture in the phone's library. One that lies in the cloud comes long after: `isPicking` is
 * true until then, and holds up what should go out with it. When the user gives it up, or leaves the page, it is
 * dropped.
 */
export function usePhotoLibrary(onPhoto: (picture: string) => void) {
  const [isPicking, setPicking] = useState(false);
  const [choose] = useState(() =>
    takeLatest(async (isLatest, onChosen: (picture: string) => void) => {
      setPicking(true);
      try {
        const picture = await camera.pickPhoto();
        if (picture && isLatest()) onChosen(picture);
      } catch (error) {
        if (isLatest()) {
          notify('error', isPhotoUnavailable(error) ? OUT_OF_REACH : 'Erro ao coletar a foto.');
        }
      }
      if (isLatest()) setPicking(false);
    }),
  );
  useEffect(() => choose.cancel, [choose]);
  return {
    isPicking,
    async pick() {
      if (camera.isAvailable()) await choose(onPhoto);
    },
    cancelPick() {
      choose.cancel();
      setPicking(false);
    },
  };
}
