import { handleBackButton, livePreview } from '@mobile/platform';
import { Api, XButton, XButtonIcon, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { CameraShotProps } from './CameraShot';
import styles from './CameraShotAndroidWeb.module.css';

/** The element through which the camera's picture is seen. */
const PREVIEW_AREA = 'content';

async function stopPreview() {
  try {
    await livePreview.stop();
  } catch (error) {
    console.error('CameraPreviewStopError:', error);
  }
}

/** The camera on Android and in browsers, and sometimes on iPhones: `CameraShot` decides. */
export function CameraShotAndroidWeb({ goBack, onConfirm }: CameraShotProps) {
  const [imageData, setImageData] = useState<string>();
  const [isCapturing, setIsCapturing] = useState(false);
  /** The user has left the camera or confirmed a photo: a second tap, or a late failure, changes nothing. */
  const isDone = useRef(false);

  const handleBack = async () => {
    if (isDone.current) return;
    isDone.current = true;
    await stopPreview();
    goBack();
  };

  const startPreview = async () => {
    try {
      await livePreview.start(PREVIEW_AREA);
    } catch (error) {
      if (isDone.current) return;
      console.error('CameraPreviewStartError:', error);
      Api.snackbar.error({ text: 'Não foi possível iniciar a câmera.' });
      await handleBack();
    }
  };

  const capture = async () => {
    setIsCapturing(true);
    try {
      const still = await livePreview.capture();
      if (!still) throw new Error('The camera gave no picture');
      setImageData(still);
      void stopPreview();
    } catch (error) {
      if (isDone.current) return;
      console.error('CameraPreviewCaptureError:', error);
      Api.snackbar.error({ text: 'Erro ao capturar foto.' });
    } finally {
      setIsCapturing(false);
    }
  };

  const confirm = (still: string) => {
    if (isDone.current) return;
    onConfirm(still);
    handleBack();
  };

  const repeat = () => {
    setImageData(undefined);
    startPreview();
  };

  const open = useEffectEvent(() => {
    isDone.current = false;
    startPreview();
  });
  const pressBack = useEffectEvent(handleBack);
  useEffect(() => {
    open();
    const leaveBackButton = handleBackButton(() => pressBack());
    return () => {
      leaveBackButton();
      isDone.current = true;
      void stopPreview();
    };
  }, []);

  return (
    <XPage background="transparent" className={styles.page}>
      <XHeader onBack={handleBack} />
      {imageData ? (
        <div
          className={styles.still}
          role="img"
          aria-label="Foto tirada"
          style={{ backgroundImage: `url("data:image/jpeg;base64,${imageData}")` }}
        />
      ) : (
        <div id={PREVIEW_AREA} className={styles.preview} />
      )}
      <XFooter className={styles.footer}>
        {imageData ? (
          <>
            <XButton text="Confirmar" type="default" size="xl" onClick={() => confirm(imageData)} />
            <XButton text="Repetir" type="solid" size="xl" onClick={repeat} />
          </>
        ) : (
          <XButtonIcon
            icon="camera-filled"
            type="default"
            size="xl"
            label="Tirar foto"
            loading={isCapturing}
            className={styles.capture}
            onClick={capture}
          />
        )}
      </XFooter>
    </XPage>
  );
}
