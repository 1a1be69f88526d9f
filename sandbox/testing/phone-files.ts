import { fileURLToPath, pathToFileURL } from 'node:url';

interface Place {
  path: string;
  recursive?: boolean;
}

const CACHE = '/data/cache/';

/** The files in the phone's cache, by the rules of its plugins. A folder is there as long as a file is in it. */
export class PhoneFiles {
  private readonly contents = new Map<string, string>();

  /** @param first what is there from the start, by name */
  constructor(first: Record<string, string>) {
    for (const [path, data] of Object.entries(first)) this.contents.set(path, data);
  }

  get paths(): string[] {
    return [...this.contents.keys()];
  }

  writeFile({ path, recursive, data }: Place & { data: string }): { uri: string } {
    const folder = path.split('/').slice(0, -1).join('/');
    if (folder && !recursive) this.within(folder);
    this.contents.set(path, data);
    return { uri: pathToFileURL(CACHE + path).href };
  }

  /** Pieces of Base64 text can simply be joined here, since all but the last hold a multiple of three bytes. */
  appendFile({ path, data }: Place & { data: string }): void {
    this.contents.set(path, (this.contents.get(path) ?? '') + data);
  }

  readFile({ path }: Place): { data?: string } {
    if (!this.contents.has(path)) throw new Error('File does not exist');
    return { data: this.contents.get(path) };
  }

  readdir({ path }: Place): { files: { name?: string }[] } {
    const names = this.within(path).map((file) => file.slice(path.length + 1).split('/')[0]);
    return { files: [...new Set(names)].map((name) => ({ name })) };
  }

  rmdir({ path, recursive }: Place): void {
    const files = this.within(path);
    if (!recursive) throw new Error('Cannot delete directory with children');
    for (const file of files) this.contents.delete(file);
  }

  /** Whether a viewer finds a file at this address. */
  has(uri: string): boolean {
    return this.contents.has(fileURLToPath(uri).slice(CACHE.length));
  }

  private within(folder: string): string[] {
    const files = this.paths.filter((path) => path.startsWith(`${folder}/`));
    if (!files.length) throw new Error(`${folder} does not exist`);
    return files;
  }
}
