import { afterDeletion, clock, deviceDatabases, platformName } from '@mobile/platform';
import { Dexie, type Table } from 'dexie';
import { matches, type Selector } from './selector';

interface Kept {
  _id: string;
  _rev?: string;
  last_updated?: string;
  sync?: boolean;
}

/** What waits to be sent is marked, so that it is found without reading any document. */
type Row<Document> = Document & { unsent?: 1 };

const documentOf = <Document>({ unsent, ...document }: Row<Document>) => document as Document;

const rowOf = <Document extends Kept>(document: Document): Row<Document> =>
  document.sync === false ? { ...document, unsent: 1 } : document;

/** Whether a write has failed because the device is full. */
export const isOutOfRoom = (error: unknown): boolean =>
  // A transaction that was given up for it has a name of its own, and photos are files to Android.
  /QuotaExceeded|Failed to write blobs/.test(String(error));

/** By their names. */
type Files = Record<string, string>;

interface Config<Document> {
  db_name: string;
  /** The files that a document names. Kept beside it, they don't weigh on reading and writing it. */
  filesOf?(document: Document): string[];
}

/** Documents kept on the device by their `_id`, one version of each. They outlive the session and the store. */
export class LocalDbClient<Document extends Kept> {
  private opened: Dexie;
  /** What waits to be sent, by its id, for a database that Android deletes while the app runs. */
  private readonly held = new Map<string, { document: Document; files: Files }>();

  constructor(private readonly config: Config<Document>) {
    this.opened = this.open();
  }

  private open(): Dexie {
    const db = new Dexie(this.config.db_name, { indexedDB: deviceDatabases });
    db.version(1).stores({ documents: '_id, unsent', files: '' });
    db.on('populate', (made) => {
      // All or none: one that was missing would pass for sent.
      for (const { document, files } of this.held.values()) {
        made.table('files').bulkPut(Object.values(files), Object.keys(files));
        made.table('documents').put(rowOf(document));
      }
    });
    const reopen = async () => {
      // Reading would have a broken disk close it again.
      if (this.held.size > 0) await this.db.open();
    };
    db.on('ready', () => afterDeletion(db.backendDB(), reopen), true);
    return db;
  }

  /** One that could not be opened once, as on a device that was full for a moment, refuses everything for good. */
  private get db(): Dexie {
    if (this.opened.hasFailed()) this.opened = this.open();
    return this.opened;
  }

  private get documents(): Table<Row<Document>, string> {
    return this.db.table('documents');
  }

  private get files(): Table<string, string> {
    return this.db.table('files');
  }

  private filesOf(document?: Document | null): string[] {
    return (document && this.config.filesOf?.(document)) ?? [];
  }

  /** Follows what the database now has under this id, and the files that came with it. */
  private hold(id: string, document: Document | null, files: Files): void {
    const known = { ...this.held.get(id)?.files, ...files };
    this.held.delete(id);
    if (platformName() !== 'android' || document?.sync !== false) return;
    const named = this.filesOf(document);
    const kept = Object.entries(known).filter(([name]) => named.includes(name));
    this.held.set(id, { document, files: Object.fromEntries(kept) });
  }

  /** Holds a document as the database has it, with all its files. Fails nobody. */
  private async holdStored(id: string): Promise<void> {
    const found = await this.getWithFiles(id, (doc) => this.filesOf(doc)).catch(console.error);
    if (found) this.hold(id, found.document, found.files);
  }

  /**
   * What changes or removes a document goes through here, or the device would get back what was sent. `edit` gives the
   * new document, null to remove it, and nothing to leave all as it is.
   */
  private async write(
    id: string,
    edit: (stored?: Document) => Document | null | undefined,
    files: Files = {},
  ): Promise<Document | null | undefined> {
    const last_updated = clock.now().toISOString();
    const wasHeld = this.held.has(id);
    const written = await this.db.transaction('rw', this.documents, this.files, async () => {
      const row = await this.documents.get(id);
      const stored = row && documentOf(row);
      const edited = edit(stored);
      if (edited === undefined) return undefined;
      const _rev = String(Number(stored?._rev ?? 0) + 1);
      const document = edited && { ...edited, _id: id, last_updated, _rev };
      await this.files.bulkPut(Object.values(files), Object.keys(files));
      if (document) await this.documents.put(rowOf(document));
      else await this.documents.delete(id);
      // What only the old document names has no use any more.
      const named = this.filesOf(document);
      const left = this.filesOf(stored).filter((name) => !named.includes(name));
      if (left.length > 0) await this.files.bulkDelete(left);
      return document;
    });
    if (written !== undefined) this.hold(id, written, files);
    // It may have files of an earlier start: put back without them, it would be sent without them.
    if (!wasHeld && this.held.has(id)) void this.holdStored(id);
    return written;
  }

  /**
   * Writes what `edit` makes of the document as it is now, with new files that it names, and nothing when it gives
   * nothing. No other write comes in between. Raises when the device can't keep all of it.
   */
  async change(
    id: string,
    edit: (stored?: Document) => Document | undefined,
    files?: Files,
  ): Promise<Document | undefined> {
    return (await this.write(id, edit, files)) ?? undefined;
  }

  /** A document with some of the files that it names, all as they are at one moment. Raises when there is none. */
  async getWithFiles(id: string, pick: (document: Document) => string[]) {
    return this.db.transaction('r', this.documents, this.files, async () => {
      const document = await this.get(id);
      const names = pick(document);
      const found = await this.files.bulkGet(names);
      const files: Files = {};
      for (const [at, name] of names.entries()) if (found[at]) files[name] = found[at];
      return { document, files };
    });
  }

  readFile(name: string): Promise<string | undefined> {
    return this.files.get(name);
  }

  /** Lays it over the document that is there; false when that could not be written. */
  async addOrUpdate(data: Partial<Document> & Pick<Kept, '_id'>): Promise<boolean> {
    try {
      await this.change(data._id, (stored) => ({ ...stored, ...data }) as Document);
      return true;
    } catch (error) {
      console.error('Error adding or updating document:', (error as Error).message);
      return false;
    }
  }

  async find({ selector }: { selector: Selector }): Promise<{ docs: Document[] }> {
    const { _id, sync } = selector;
    const rows =
      typeof _id === 'string'
        ? await this.documents.where('_id').equals(_id).toArray()
        : sync === false
          ? await this.documents.where('unsent').equals(1).toArray()
          : await this.documents.toArray();
    return { docs: rows.filter((row) => matches(row, selector)).map(documentOf) };
  }

  /** Holds what earlier starts of the app have left to be sent, as far as it was written since then. */
  async holdUnsent(since: string): Promise<void> {
    const { docs } = await this.find({ selector: { sync: false, last_updated: { $gte: since } } });
    for (const { _id } of docs) await this.holdStored(_id);
  }

  /** The ids of the documents that wait to be sent. */
  findUnsent(): Promise<string[]> {
    return this.documents.where('unsent').equals(1).primaryKeys();
  }

  /** Removes this very version of a document; false when a newer one has taken its place. */
  async removeVersion({ _id, _rev }: Kept): Promise<boolean> {
    const remove = (stored?: Document) => (stored && stored._rev === _rev ? null : undefined);
    return (await this.write(_id, remove)) === null;
  }

  /** Doesn't wait, and fails nobody. */
  remove(id: string): void {
    // First: what deletes the database may cut off the write.
    this.held.delete(id);
    this.write(id, () => null).catch(() => undefined);
  }

  /** Raises when there is none. */
  async get(id: string): Promise<Document> {
    const row = await this.documents.get(id);
    if (!row) throw new Error('missing');
    return documentOf(row);
  }

  // The app keeps what it has stored; these are there for whoever must clear a device, and for tests.

  async getAll(includeDocs = false): Promise<{ id: string; doc?: Document }[]> {
    if (!includeDocs)
      return (await this.documents.toCollection().primaryKeys()).map((id) => ({ id }));
    return (await this.documents.toArray()).map((row) => ({ id: row._id, doc: documentOf(row) }));
  }

  async removeAll(): Promise<void> {
    this.held.clear();
    await this.documents.clear();
    await this.files.clear();
  }

  /** Leaves an empty database in its place unless it is forced. */
  async destroy(force = false): Promise<void> {
    this.held.clear();
    try {
      await this.db.delete();
      if (!force) this.opened = this.open();
    } catch (error) {
      console.error('Error deleting database', (error as Error).message);
    }
  }
}
