import { Capacitor } from '@capacitor/core';
import { readFileAsBase64 } from './files';

/** Of the JPEG, in percent. */
const QUALITY = 50;
/** The longest side of a picture from the library. */
const MAX_LIBRARY_PHOTO_PX = 512;
/**
 * The longest side of a photo that is taken: enough to read a label. At full size the photo would be ten times as
 * large.
 */
const MAX_PHOTO_PX = 1280;

const loadCamera = () => import('@capacitor/camera');

const isCancelled = (error: unknown) =>
  error instanceof Error && error.message.includes('User cancelled photos app');

/** Whether the iPhone could not fetch the picture from iCloud. */
export const isPhotoUnavailable = (error: unknown) =>
  error instanceof Error && error.message.includes('Error loading image');

/** The last request for a picture of the library, until the phone answers it. */
let pendingPick: Promise<unknown> | undefined;

/** The phone's camera app and photo library. Photos come as Base64 text. */
export const camera = {
  /** False in browsers, unless `npm start` plays the camera there. */
  isAvailable: () => Capacitor.isPluginAvailable('Camera'),

  /** Whether the user is choosing a picture of the library, or the phone still fetching it. */
  isFetching: () => pendingPick !== undefined,

  /** Asks the person if need be. */
  async requestPermission(): Promise<boolean> {
    if (!camera.isAvailable()) return false;
    const { Camera } = await loadCamera();
    return (await Camera.requestPermissions({ permissions: ['camera'] })).camera === 'granted';
  },

  /** Gives nothing if the user closes the camera. */
  async takePhoto(): Promise<string | undefined> {
    const { Camera, CameraResultType, CameraSource } = await loadCamera();
    try {
      const photo = await Camera.getPhoto({
        quality: QUALITY,
        width: MAX_PHOTO_PX,
        height: MAX_PHOTO_PX,
        allowEditing: false,
        resultType: CameraResultType.Base64,
        source: CameraSource.Camera,
        // The group wants these labels set, though this source offers no choice between camera and library.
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
   * Gives nothing if the user chooses no picture, or if its file can't be read. Throws if the app may not open the
   * library, or if the picture has no file on the phone. An iPhone may first have to fetch the picture from iCloud.
   */
  async pickPhoto(): Promise<string | undefined> {
    const { Camera, CameraResultType, CameraSource } = await loadCamera();
    // The plugin's own call for pictures lets people tick several on Android, whatever its limit.
    const asked = Camera.getPhoto({
      quality: QUALITY,
      width: MAX_LIBRARY_PHOTO_PX,
      height: MAX_LIBRARY_PHOTO_PX,
      resultType: CameraResultType.Uri,
      source: CameraSource.Photos,
    });
    pendingPick = asked;
    const photo = await asked
      .catch((error) => {
        if (isCancelled(error)) return undefined;
        throw error;
      })
      .finally(() => {
        if (pendingPick === asked) pendingPick = undefined;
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
