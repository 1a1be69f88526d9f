import { isNativePhone } from './device';
import { getExtension, getMime } from './mime';

interface OpenedFile {
  /** As a service may give it: only what follows the last slash is a name. */
  name: string;
  bytes: BlobPart;
  /** Its content type; empty when it isn't known. */
  type: string;
}

/**
 * Bytes that the phone takes in one go without the app standing still. A multiple of three: only then do pieces of
 * Base64 join.
 */
const PIECE = 768 * 1024;

/** What some phone or browser refuses in a file's name. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: those are what is sought
const FORBIDDEN = /[<>:"|?*\u0000-\u001f]/g;

/** In bytes, without the extension. Phones take 255, but iPhones store an accent as a character of its own. */
const LONGEST_NAME = 150;

/**
 * The folder for opened files in the phone's cache. Each start of the app has a folder in it, and each opened file one
 * in that.
 */
const OPENED = 'opened';
const thisStart = String(Date.now());
let opened = 0;

/**
 * Seconds for which the viewer's answer is waited for. An iPhone answers only when its viewer is closed, and never for
 * a viewer whose place another one has taken.
 */
const LONGEST_OPENING = 3;

const loadFilesystem = () => import('@capacitor/filesystem');

/**
 * Shows a file in the phone's own viewer, or saves it from the browser. Settles once the viewer or the browser has it,
 * and raises when that fails.
 */
export async function openFile({ name, bytes, type }: OpenedFile): Promise<void> {
  const file = new Blob([bytes], { type });
  if (isNativePhone()) await showInViewer(file, viewerName(name, type));
  else saveFromBrowser(file, fileName(name));
}

/** A name that leads to no other folder, and that every phone can write. */
export function fileName(given: string): string {
  const name = (given.split(/[/\\]/).at(-1) ?? '').replace(FORBIDDEN, '_').trim();
  return /^\.*$/.test(name) ? 'arquivo' : name;
}

/** Viewers go by the extension. One that we don't know is none: "NF 12.345" ends in a number. */
export function viewerName(given: string, type: string): string {
  const name = fileName(given);
  const dot = name.lastIndexOf('.');
  const hasExtension = dot > 0 && getMime(name.slice(dot + 1)) !== '';
  const stem = hasExtension ? name.slice(0, dot) : name;
  const extension = hasExtension ? name.slice(dot + 1) : getExtension(type);
  const { read: fitting } = new TextEncoder().encodeInto(stem, new Uint8Array(LONGEST_NAME));
  return [stem.slice(0, fitting), extension].filter(Boolean).join('.');
}

async function showInViewer(file: Blob, name: string) {
  const [{ Filesystem, Directory }, { FileOpener }] = await Promise.all([
    loadFilesystem(),
    import('@capacitor-community/file-opener'),
  ]);
  if (!opened) void clearEarlierStarts().catch(() => undefined);
  // Some viewers know a file by its address alone, and show what they have read from there before.
  const path = `${OPENED}/${thisStart}/${++opened}/${name}`;
  const place = { path, directory: Directory.Cache };
  const piece = (from: number) => toBase64(file.slice(from, from + PIECE));
  const { uri } = await Filesystem.writeFile({ ...place, data: await piece(0), recursive: true });
  for (let from = PIECE; from < file.size; from += PIECE) {
    await Filesystem.appendFile({ ...place, data: await piece(from) });
  }
  const opening = FileOpener.open({ filePath: uri, contentType: file.type });
  const end = new Promise((resolve) => setTimeout(resolve, LONGEST_OPENING * 1000));
  await Promise.race([opening, end]);
}

/** Removes the files of earlier starts. Those of this one may still be open in a viewer. */
async function clearEarlierStarts() {
  const { Filesystem, Directory } = await loadFilesystem();
  const directory = Directory.Cache;
  const { files } = await Filesystem.readdir({ path: OPENED, directory });
  const clear = (name: string) =>
    Filesystem.rmdir({ path: `${OPENED}/${name}`, directory, recursive: true });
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
