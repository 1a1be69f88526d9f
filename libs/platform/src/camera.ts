import { isNativePhone } from './device';
import { readFileAsBase64 } from './files';

const QUALITY = 50;
const LARGEST_SIDE = 512;
/** Enough to read a label in the photo. At the full size of the lens it would weigh ten times as much. */
const LARGEST_PROOF = 1280;

const loadCamera = () => import('@capacitor/camera');

const isCancelled = (error: unknown) =>
  error instanceof Error && error.message.includes('User cancelled photos app');

/** The picture lies in iCloud, and the iPhone could not fetch it. */
export const isOutOfReach = (error: unknown) =>
  error instanceof Error && error.message.includes('Error loading image');

/** What the library was asked for last, until the phone hands it over. */
let awaited: Promise<unknown> | undefined;

/** The phone's camera app and photo library. Photos come as Base64 text. */
export const camera = {
  /** A picture of the library is still to come, though nobody may want it any more. */
  isFetching: () => awaited !== undefined,

  /**
   * Whether the app may use the camera. Asks the person if need be. In browsers the app takes no photos, and the answer
   * is always no.
   */
  async askPermission(): Promise<boolean> {
    if (!isNativePhone()) return false;
    const { Camera } = await loadCamera();
    return (await Camera.requestPermissions({ permissions: ['camera'] })).camera === 'granted';
  },

  /** Nothing when the person closed the camera. */
  async takePhoto(): Promise<string | undefined> {
    const { Camera, CameraResultType, CameraSource } = await loadCamera();
    try {
      const photo = await Camera.getPhoto({
        quality: QUALITY,
        width: LARGEST_PROOF,
        height: LARGEST_PROOF,
        allowEditing: false,
        resultType: CameraResultType.Base64,
        source: CameraSource.Camera,
        promptLabelCancel: 'Voltar',
        promptLabelPhoto: 'Capturar',
        promptLabelPicture: 'Foto',
      });
      return photo.base64String;
    } catch (error) {
      if (isCancelled(error)) return undefined;
      throw error;
    }
  },

  /**
   * One picture of the library, which an iPhone may first have to fetch from iCloud. Nothing when the person chose none
   * or its file can't be read; raises when the app may not look into the library, and for a picture that has no file on
   * the phone.
   */
  async pickPhoto(): Promise<string | undefined> {
    const { Camera, CameraResultType, CameraSource } = await loadCamera();
    // The plugin's own call for pictures lets people tick several on Android, whatever its limit.
    const asked = Camera.getPhoto({
      quality: QUALITY,
      width: LARGEST_SIDE,
      height: LARGEST_SIDE,
      resultType: CameraResultType.Uri,
      source: CameraSource.Photos,
    });
    awaited = asked;
    const photo = await asked
      .catch((error) => {
        if (isCancelled(error)) return undefined;
        throw error;
      })
      .finally(() => {
        if (awaited === asked) awaited = undefined;
      });
    if (!photo) return undefined;
    if (!photo.path) throw new Error('The picture has no file');
    try {
      return await readFileAsBase64(photo.path);
    } catch (error) {
      console.error('Erro ao ler o arquivo:', error);
      return undefined;
    }
  },
};
