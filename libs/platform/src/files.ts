import { isNativePhone } from './device';

interface OpenedFile {
  /** As a service may give it: only what follows the last slash is a name. */
  name: string;
  bytes: BlobPart;
  /** Its content type; empty when it isn't known. */
  type: string;
}

const loadFilesystem = () => import('@capacitor/filesystem');

/** Shows a file in the phone's own viewer, or saves it from the browser. Settles when that has it; raises if not. */
export async function openFile({ name, bytes, type }: OpenedFile): Promise<void> {
  const file = new Blob([bytes], { type });
  const ownName = name.split(/[/\\]/).at(-1) ?? '';
  if (isNativePhone()) await showInViewer(file, ownName);
  else saveFromBrowser(file, ownName);
}

async function showInViewer(file: Blob, path: string) {
  const [{ Filesystem, Directory }, { FileOpener }, data] = await Promise.all([
    loadFilesystem(),
    import('@capacitor-community/file-opener'),
    toBase64(file),
  ]);
  const { uri } = await Filesystem.writeFile({ path, data, directory: Directory.Cache });
  await FileOpener.open({ filePath: uri, contentType: file.type });
}

function saveFromBrowser(file: Blob, name: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = name;
  link.click();
  // The browser reads the address after the click has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export async function readFileAsBase64(path: string): Promise<string> {
  const { Filesystem } = await loadFilesystem();
  const { data } = await Filesystem.readFile({ path });
  return typeof data === 'string' ? data : toBase64(data);
}

function toBase64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
