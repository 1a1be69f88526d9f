import type { CameraPreviewPlugin } from '@capacitor-community/camera-preview';
import { barcodeScanner } from './barcode-scanner';
import { isNativePhone } from './device';
import { letCameraShowThrough } from './see-through';

/** Seconds. A phone that falls asleep during a shot never gives it. */
const LONGEST_SHOT = 5;

let last: Promise<unknown> = Promise.resolve();
let starting = 0;
/**
 * Whether the camera may run. Only then is it told to stop: told without reason, Android's plugin lets the app turn
 * with the phone from then on.
 */
let isOn = false;

/** Runs jobs for the plugin one after the other. A camera that is told to stop while it still starts would stay on. */
function withPlugin<Result>(
  work: (plugin: CameraPreviewPlugin) => Promise<Result>,
): Promise<Result> {
  const done = last.then(async () => {
    const { CameraPreview } = await import('@capacitor-community/camera-preview');
    return work(CameraPreview);
  });
  last = done.catch(() => undefined);
  return done;
}

const outOfTime = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error('The camera gave no picture in time')), LONGEST_SHOT * 1000);
  });

/** The rear camera's live picture: behind the page on a phone, inside `parent` in a browser. */
export const livePreview = {
  /** @param parent the id of the element through which the picture shows */
  async start(parent: string): Promise<void> {
    letCameraShowThrough(true);
    // The plugin would wait for such a browser for ever.
    if (!isNativePhone() && !navigator.mediaDevices) throw new Error('No camera in this browser');
    starting++;
    try {
      const options = { parent, position: 'rear', toBack: true, disableAudio: true };
      await withPlugin(async (plugin) => {
        // There the plugin would end the app. Browsers aren't asked: most say no, whatever they have.
        if (isNativePhone() && !(await barcodeScanner.isSupported())) {
          throw new Error('No camera on this phone');
        }
        isOn = true;
        try {
          await plugin.start(options);
        } catch (error) {
          // What fails half-way may stay on; without the permission nothing begins.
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
   * A camera that still starts stops right after. That isn't waited for: somebody may never answer whether the app may
   * use it.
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
