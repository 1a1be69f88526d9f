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
  /** Begins to wait for a picture, and gives a function that tells whether anybody still waits for it. */
  const [begin] = useState(() => takeLatest((isLatest) => isLatest));
  useEffect(() => begin.cancel, [begin]);
  return {
    isPicking,
    async pick() {
      if (!camera.isAvailable()) return;
      const isAwaited = begin();
      setPicking(true);
      try {
        const picture = await camera.pickPhoto();
        if (picture && isAwaited()) onPhoto(picture);
      } catch (error) {
        if (isAwaited()) {
          notify('error', isPhotoUnavailable(error) ? OUT_OF_REACH : 'Erro ao coletar a foto.');
        }
      }
      if (isAwaited()) setPicking(false);
    },
    cancelPick() {
      begin.cancel();
      setPicking(false);
    },
  };
}
