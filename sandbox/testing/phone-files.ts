import { fileURLToPath, pathToFileURL } from 'node:url';

interface FileOptions {
  path: string;
  recursive?: boolean;
}

const CACHE = '/data/cache/';

/** The files in the phone's cache, by the rules of its plugins. A folder is there as long as a file is in it. */
export class PhoneFiles {
  private readonly contents = new Map<string, string>();

  /** @param initialFiles their contents, by path */
  constructor(initialFiles: Record<string, string>) {
    for (const [path, data] of Object.entries(initialFiles)) this.contents.set(path, data);
  }

  get paths(): string[] {
    return [...this.contents.keys()];
  }

  writeFile({ path, recursive, data }: FileOptions & { data: string }): { uri: string } {
    const folder = path.split('/').slice(0, -1).join('/');
    if (folder && !recursive) this.listFolder(folder);
    this.contents.set(path, data);
    return { uri: pathToFileURL(CACHE + path).href };
  }

  /** Pieces of Base64 text can simply be joined here, since all but the last hold a multiple of three bytes. */
  appendFile({ path, data }: FileOptions & { data: string }): void {
    this.contents.set(path, (this.contents.get(path) ?? '') + data);
  }

  readFile({ path }: FileOptions): { data?: string } {
    if (!this.contents.has(path)) throw new Error('File does not exist');
    return { data: this.contents.get(path) };
  }

  readdir({ path }: FileOptions): { files: { name?: string }[] } {
    const names = this.listFolder(path).map((file) => file.slice(path.length + 1).split('/')[0]);
    return { files: [...new Set(names)].map((name) => ({ name })) };
  }

  rmdir({ path, recursive }: FileOptions): void {
    const files = this.listFolder(path);
    if (!recursive) throw new Error('Cannot delete directory with children');
    for (const file of files) this.contents.delete(file);
  }

  /** @param uri as a viewer gets it */
  has(uri: string): boolean {
    return this.contents.has(fileURLToPath(uri).slice(CACHE.length));
  }

  private listFolder(folder: string): string[] {
    const files = this.paths.filter((path) => path.startsWith(`${folder}/`));
    if (!files.length) throw new Error(`${folder} does not exist`);
    return files;
  }
}
