const MAX_SIDE_PX = 1600;
const QUALITY = 0.7;

/** Large photos are made smaller, since phones send them over the store's poor reception. */
export async function compressPhoto(base64: string, type = 'image/jpeg'): Promise<Blob> {
  const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
  const file = new Blob([bytes], { type });
  try {
    return await scaleDown(file);
  } catch {
    // What this phone can't read, the service may.
    return file;
  }
}

async function scaleDown(file: Blob): Promise<Blob> {
  const picture = await createImageBitmap(file);
  const scale = MAX_SIDE_PX / Math.max(picture.width, picture.height);
  if (scale >= 1) return file;
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  return new Promise((resolve) =>
    canvas.toBlob((made) => resolve(made ?? file), 'image/jpeg', QUALITY),
  );
}
