import { camera } from '@mobile/platform';
import { notify } from '../notify';

let request: Promise<boolean> | undefined;

async function requestPermission(): Promise<boolean> {
  const isAllowed = await camera.requestPermission().catch(() => false);
  if (!isAllowed) notify('error', 'Permita o uso da câmera nas configurações do aparelho.');
  return isAllowed;
}

/**
 * Tells whether the camera may be used, and asks for the permission. Called when a camera's button is tapped: phones
 * ask once or twice in their life, so the question has to come when its reason is plain. Browsers take no photos, and
 * their buttons do nothing.
 */
export async function ensureCameraPermission(): Promise<boolean> {
  if (!camera.isAvailable()) return false;
  // Android refuses a second question while it still asks the first, as after a double tap.
  request ??= requestPermission().finally(() => {
    request = undefined;
  });
  return request;
}
