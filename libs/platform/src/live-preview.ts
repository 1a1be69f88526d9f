import type { CameraPreviewPlugin } from '@capacitor-community/camera-preview';
import { barcodeScanner } from './barcode-scanner';
import { isNativePhone } from './device';
import { letCameraShowThrough } from './let-camera-show-through';

/** The picture never comes if the phone falls asleep meanwhile. */
const CAPTURE_TIMEOUT_SECONDS = 5;

let lastJob: Promise<unknown> = Promise.resolve();
let starting = 0;
/**
 * Whether the camera may be on. Only then is it stopped: if Android's plugin has to stop a camera that is off, the app
 * turns with the phone from then on.
 */
let isOn = false;

/** Jobs run one after the other: a camera that is stopped while it starts would stay on. */
function withPlugin<Result>(
  work: (plugin: CameraPreviewPlugin) => Promise<Result>,
): Promise<Result> {
  const done = lastJob.then(async () => {
    const { CameraPreview } = await import('@capacitor-community/camera-preview');
    return work(CameraPreview);
  });
  lastJob = done.catch(() => undefined);
  return done;
}

const outOfTime = () =>
  new Promise<never>((_, reject) => {
    setTimeout(
      () => reject(new Error('The camera gave no picture in time')),
      CAPTURE_TIMEOUT_SECONDS * 1000,
    );
  });

/** The rear camera's live picture: behind the page on a phone, inside `parent` in a browser. */
export const livePreview = {
  /**
   * Throws if there is no camera, or if the app may not use it. The caller has to call `stop` in any case.
   * @param parent the id of the element through which the picture shows
   */
  async start(parent: string): Promise<void> {
    letCameraShowThrough(true);
    // In a browser without `mediaDevices`, the plugin would wait for ever.
    if (!isNativePhone() && !navigator.mediaDevices) throw new Error('No camera in this browser');
    starting++;
    try {
      const options = { parent, position: 'rear', toBack: true, disableAudio: true };
      await withPlugin(async (plugin) => {
        // On a phone without a camera, the plugin would end the app. Browsers aren't asked, since most say no even if
        // they have one.
        if (isNativePhone() && !(await barcodeScanner.isSupported())) {
          throw new Error('No camera on this phone');
        }
        isOn = true;
        try {
          await plugin.start(options);
        } catch (error) {
          // The camera may be on although its start has failed, but not without the permission.
          isOn = await barcodeScanner.hasPermission();
          throw error;
        }
      });
    } finally {
      starting--;
    }
  },

  /** A still, as Base64 text of a JPEG. */
  async capture(): Promise<string> {
    const shoot = (plugin: CameraPreviewPlugin) => plugin.captureSample({ quality: 50 });
    return (await withPlugin((plugin) => Promise.race([shoot(plugin), outOfTime()]))).value;
  },

  /**
   * A camera that is still starting stops right after its start. This doesn't wait for it, since the user may never
   * answer whether the app may use the camera.
   */
  async stop(): Promise<void> {
    letCameraShowThrough(false);
    const stopped = withPlugin(async (plugin) => {
      if (!isOn) return;
      isOn = false;
      await plugin.stop();
    });
    if (!starting) await stopped;
  },
};
