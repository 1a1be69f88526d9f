import { letCameraShowThrough } from './see-through';

const loadPreview = () => import('@capacitor-community/camera-preview');

/** The rear camera's live picture: behind the page on a phone, inside `parent` in a browser. */
export const livePreview = {
  /** @param parent the id of the element through which the picture shows */
  async start(parent: string): Promise<void> {
    letCameraShowThrough(true);
    const { CameraPreview } = await loadPreview();
    await CameraPreview.start({ parent, position: 'rear', toBack: true, disableAudio: true });
  },

  /** A still, as Base64 text of a JPEG. */
  async capture(): Promise<string> {
    const { CameraPreview } = await loadPreview();
    return (await CameraPreview.captureSample({ quality: 50 })).value;
  },

  async stop(): Promise<void> {
    letCameraShowThrough(false);
    const { CameraPreview } = await loadPreview();
    await CameraPreview.stop();
  },
};
