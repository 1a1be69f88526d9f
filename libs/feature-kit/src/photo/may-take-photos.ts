import { camera, isNativePhone } from '@mobile/platform';
import { notify } from '../notify';

/**
 * For a tap on a camera's button: phones ask once or twice in their life, so the question has to come when its reason
 * is plain. Browsers take no photos, and their buttons do nothing.
 */
export async function mayTakePhotos(): Promise<boolean> {
  if (!isNativePhone()) return false;
  const isAllowed = await camera.askPermission().catch(() => false);
  if (!isAllowed) notify('error', 'Permita o uso da câmera nas configurações do aparelho.');
  return isAllowed;
}
