import { isNativePhone } from './device';
import { getExtension, getMime } from './mime';

interface OpenedFile {
  /** As the service gives it. It may contain folders. */
  name: string;
  bytes: BlobPart;
  /** The content type; empty when it isn't known. */
  type: string;
}

/**
 * Written at once: with more, the app would stand still. Only with a multiple of three can the pieces be joined as
 * Base64.
 */
const CHUNK_BYTES = 768 * 1024;

/** Characters that some phones or browsers don't allow in a file's name. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: those are what is sought
const FORBIDDEN_CHARACTERS = /[<>:"|?*\u0000-\u001f]/g;

/** Without the extension. Phones take 255, but iPhones store accents as separate characters. */
const MAX_NAME_BYTES = 150;

/** In the phone's cache. It has a folder for each start of the app, with one for each opened file. */
const OPENED_FOLDER = 'opened';
const thisStart = String(Date.now());
let openedCount = 0;

/** An iPhone answers only when the viewer is closed, and never if another viewer has replaced it. */
const OPEN_TIMEOUT_SECONDS = 3;

const loadFilesystem = () => import('@capacitor/filesystem');

/** Shows a file in the phone's own viewer. A browser saves it. Throws when that fails. */
export async function openFile({ name, bytes, type }: OpenedFile): Promise<void> {
  const file = new Blob([bytes], { type });
  if (isNativePhone()) await showInViewer(file, viewerName(name, type));
  else saveFromBrowser(file, fileName(name));
}

/** Makes a name that contains no folders, and that every phone can store. */
export function fileName(given: string): string {
  const name = (given.split(/[/\\]/).at(-1) ?? '').replace(FORBIDDEN_CHARACTERS, '_').trim();
  return /^\.*$/.test(name) ? 'arquivo' : name;
}

/**
 * Makes a name with an extension, by which viewers know a file's type. Only known extensions count: "NF 12.345" has
 * none.
 */
export function viewerName(given: string, type: string): string {
  const name = fileName(given);
  const dot = name.lastIndexOf('.');
  const hasExtension = dot > 0 && getMime(name.slice(dot + 1)) !== '';
  const stem = hasExtension ? name.slice(0, dot) : name;
  const extension = hasExtension ? name.slice(dot + 1) : getExtension(type);
  const { read: fitting } = new TextEncoder().encodeInto(stem, new Uint8Array(MAX_NAME_BYTES));
  return [stem.slice(0, fitting), extension].filter(Boolean).join('.');
}

async function showInViewer(file: Blob, name: string) {
  const [{ Filesystem, Directory }, { FileOpener }] = await Promise.all([
    loadFilesystem(),
    import('@capacitor-community/file-opener'),
  ]);
  if (!openedCount) void deleteFilesOfEarlierStarts().catch(() => undefined);
  // At an address that was used before, some viewers would show the old file.
  const path = `${OPENED_FOLDER}/${thisStart}/${++openedCount}/${name}`;
  const target = { path, directory: Directory.Cache };
  const piece = (from: number) => toBase64(file.slice(from, from + CHUNK_BYTES));
  const { uri } = await Filesystem.writeFile({ ...target, data: await piece(0), recursive: true });
  for (let from = CHUNK_BYTES; from < file.size; from += CHUNK_BYTES) {
    await Filesystem.appendFile({ ...target, data: await piece(from) });
  }
  const opening = FileOpener.open({ filePath: uri, contentType: file.type });
  const end = new Promise((resolve) => setTimeout(resolve, OPEN_TIMEOUT_SECONDS * 1000));
  await Promise.race([opening, end]);
}

/** Files of this start may still be open in a viewer. */
async function deleteFilesOfEarlierStarts() {
  const { Filesystem, Directory } = await loadFilesystem();
  const directory = Directory.Cache;
  const { files } = await Filesystem.readdir({ path: OPENED_FOLDER, directory });
  const clear = (name: string) =>
    Filesystem.rmdir({ path: `${OPENED_FOLDER}/${name}`, directory, recursive: true });
  const earlier = files.filter(({ name }) => name !== thisStart);
  await Promise.allSettled(earlier.map(({ name }) => clear(name)));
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

export function toBase64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
