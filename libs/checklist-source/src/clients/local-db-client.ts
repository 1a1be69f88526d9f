import { clock, deviceDatabases } from '@mobile/platform';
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

interface Config<Document> {
  db_name: string;
  /** The files that a document names. Kept beside it, they don't weigh on reading and writing it. */
  filesOf?(document: Document): string[];
}

/** Documents kept on the device by their `_id`, one version of each. They outlive the session and the store. */
export class LocalDbClient<Document extends Kept> {
  private opened: Dexie;

  constructor(private readonly config: Config<Document>) {
    this.opened = this.open();
  }

  private open(): Dexie {
    const db = new Dexie(this.config.db_name, { indexedDB: deviceDatabases });
    db.version(1).stores({ documents: '_id, unsent', files: '' });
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

  /** What only the old document names has no use any more. */
  private async dropFiles(old?: Document, document?: Document): Promise<void> {
    const { filesOf = () => [] } = this.config;
    const held = new Set(document && filesOf(document));
    const left = old ? filesOf(old).filter((name) => !held.has(name)) : [];
    if (left.length > 0) await this.files.bulkDelete(left);
  }

  /**
   * Writes what `edit` makes of the document as it is now, with new files that it names, and nothing when it gives
   * nothing. No other write comes in between. Raises when the device can't keep all of it.
   */
  async change(
    id: string,
    edit: (stored?: Document) => Document | undefined,
    files: Record<string, string> = {},
  ): Promise<Document | undefined> {
    const last_updated = clock.now().toISOString();
    return this.db.transaction('rw', this.documents, this.files, async () => {
      const row = await this.documents.get(id);
      const stored = row && documentOf(row);
      const edited = edit(stored);
      if (!edited) return undefined;
      const _rev = String(Number(stored?._rev ?? 0) + 1);
      const document = { ...edited, _id: id, last_updated, _rev };
      await this.files.bulkPut(Object.values(files), Object.keys(files));
      await this.documents.put(rowOf(document));
      await this.dropFiles(stored, document);
      return document;
    });
  }

  /** A document with some of the files that it names, all as they are at one moment. Raises when there is none. */
  async getWithFiles(id: string, pick: (document: Document) => string[]) {
    return this.db.transaction('r', this.documents, this.files, async () => {
      const document = await this.get(id);
      const names = pick(document);
      const found = await this.files.bulkGet(names);
      const files: Record<string, string> = {};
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

  /** The ids of the documents that wait to be sent. */
  findUnsent(): Promise<string[]> {
    return this.documents.where('unsent').equals(1).primaryKeys();
  }

  /** Removes this very version of a document; false when a newer one has taken its place. */
  async removeVersion({ _id, _rev }: Kept): Promise<boolean> {
    return this.db.transaction('rw', this.documents, this.files, async () => {
      const row = await this.documents.get(_id);
      if (!row || row._rev !== _rev) return false;
      await this.dropFiles(documentOf(row));
      await this.documents.delete(_id);
      return true;
    });
  }

  /** Doesn't wait, and fails nobody. */
  remove(id: string): void {
    this.db
      .transaction('rw', this.documents, this.files, async () => {
        await this.dropFiles(await this.documents.get(id));
        await this.documents.delete(id);
      })
      .catch(() => undefined);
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
    await this.documents.clear();
    await this.files.clear();
  }

  /** Leaves an empty database in its place unless it is forced. */
  async destroy(force = false): Promise<void> {
    try {
      await this.db.delete();
      if (!force) this.opened = this.open();
    } catch (error) {
      console.error('Error deleting database', (error as Error).message);
    }
  }
}
