import { clock, deviceDatabases, platformName, reopenAfterDeletion } from '@mobile/platform';
import { Dexie, type Table } from 'dexie';
import { matches, type Selector } from './selector';

interface StoredDocument {
  _id: string;
  /** Changes with each write. */
  _rev?: string;
  last_updated?: string;
  /** False while it waits to be sent. */
  sync?: boolean;
}

/** A stored document. `unsent` is indexed, so what waits is found without reading all. */
type Row<Document> = Document & { unsent?: 1 };

const documentOf = <Document>({ unsent, ...document }: Row<Document>) => document as Document;

const rowOf = <Document extends StoredDocument>(document: Document): Row<Document> =>
  document.sync === false ? { ...document, unsent: 1 } : document;

/** Whether a write has failed because the device is full. */
export const isStorageFull = (error: unknown): boolean =>
  // An aborted transaction has an error name of its own, so the whole text is searched. "Blobs" are the files in which
  // Android stores photos.
  /QuotaExceeded|Failed to write blobs/.test(String(error));

/** Contents by file name. */
type Files = Record<string, string>;

interface Config<Document> {
  db_name: string;
  /** Names a document's files, which are kept beside it, so that reading it stays quick. */
  filesOf?(document: Document): string[];
}

/**
 * A database of documents on the device, by their `_id`. They outlive a logout and a change of store.
 *
 * Android may delete the database while the app runs. So what waits to be sent is held in memory, too (`hold`), and put
 * into the database that replaces the deleted one (`populate`).
 */
export class LocalDbClient<Document extends StoredDocument> {
  private opened: Dexie;
  /** What waits to be sent, by its id. Only filled on Android. */
  private readonly held = new Map<string, { document: Document; files: Files }>();

  constructor(private readonly config: Config<Document>) {
    this.opened = this.open();
  }

  private open(): Dexie {
    const db = new Dexie(this.config.db_name, { indexedDB: deviceDatabases });
    db.version(1).stores({ documents: '_id, unsent', files: '' });
    db.on('populate', (transaction) => {
      // In one transaction: a missing document counts as sent.
      for (const { document, files } of this.held.values()) {
        transaction.table('files').bulkPut(Object.values(files), Object.keys(files));
        transaction.table('documents').put(rowOf(document));
      }
    });
    const reopen = async () => {
      // Opening makes a new database, which `populate` fills. Nothing is read from it: on a broken disk, that would
      // close it, and this would run again and again.
      if (this.held.size > 0) await this.db.open();
    };
    // `true`: each time the database is opened, not only the first time.
    db.on('ready', () => reopenAfterDeletion(db.backendDB(), reopen), true);
    return db;
  }

  /** A database that could not be opened, such as on a full device, refuses everything from then on. */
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

  /** Makes what is held in memory the same as what was just written under this id. */
  private hold(id: string, document: Document | null, files: Files): void {
    const heldFiles = { ...this.held.get(id)?.files, ...files };
    this.held.delete(id);
    if (platformName() !== 'android' || document?.sync !== false) return;
    const named = this.filesOf(document);
    const kept = Object.entries(heldFiles).filter(([name]) => named.includes(name));
    this.held.set(id, { document, files: Object.fromEntries(kept) });
  }

  /** Holds a document with all its files. Never fails. */
  private async holdStored(id: string): Promise<void> {
    const found = await this.getWithFiles(id, (doc) => this.filesOf(doc)).catch(console.error);
    if (found) this.hold(id, found.document, found.files);
  }

  /**
   * Changes or removes a document. All writes go through here, so that what is held in memory follows them.
   * @param edit gives the new document, null to remove it, or undefined to leave it as it is
   * @returns the document as it was written, or the null or undefined of `edit`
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
      // Only the old document named these files.
      const named = this.filesOf(document);
      const unusedFiles = this.filesOf(stored).filter((name) => !named.includes(name));
      if (unusedFiles.length > 0) await this.files.bulkDelete(unusedFiles);
      return document;
    });
    if (written !== undefined) this.hold(id, written, files);
    // An earlier start of the app may have stored other files of this document, which must be held as well.
    if (!wasHeld && this.held.has(id)) void this.holdStored(id);
    return written;
  }

  /**
   * Replaces a document by what `edit` makes of it, and gives that; undefined writes nothing. No other write comes in
   * between. Throws when the device has no room.
   * @param files new ones that the document names
   */
  async change(
    id: string,
    edit: (stored?: Document) => Document | undefined,
    files?: Files,
  ): Promise<Document | undefined> {
    return (await this.write(id, edit, files)) ?? undefined;
  }

  /** A document with those of its files that `pick` names. Throws when there is no such document. */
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

  /**
   * Holds in memory what earlier starts of the app have left to be sent.
   * @param since in ISO format: older documents are left out, since the service may refuse them for ever
   */
  async holdUnsent(since: string): Promise<void> {
    const { docs } = await this.find({ selector: { sync: false, last_updated: { $gte: since } } });
    for (const { _id } of docs) await this.holdStored(_id);
  }

  /** The ids of the documents that wait to be sent. */
  findUnsent(): Promise<string[]> {
    return this.documents.where('unsent').equals(1).primaryKeys();
  }

  /** Removes a document, unless it was changed since it was read. Gives whether it did. */
  async removeVersion({ _id, _rev }: StoredDocument): Promise<boolean> {
    const remove = (stored?: Document) => (stored && stored._rev === _rev ? null : undefined);
    return (await this.write(_id, remove)) === null;
  }

  /** Never fails, and nobody waits for it. */
  remove(id: string): void {
    // First: if Android deletes the database during the write below, the document must not be put back.
    this.held.delete(id);
    this.write(id, () => null).catch(() => undefined);
  }

  /** Throws when there is no such document. */
  async get(id: string): Promise<Document> {
    const row = await this.documents.get(id);
    if (!row) throw new Error('missing');
    return documentOf(row);
  }

  // Only tests call these: the app writes through `change`, and never clears its databases.

  /** Changes only the members that `data` has. Gives false when the device has no room. */
  async addOrUpdate(data: Partial<Document> & Pick<StoredDocument, '_id'>): Promise<boolean> {
    try {
      await this.change(data._id, (stored) => ({ ...stored, ...data }) as Document);
      return true;
    } catch (error) {
      console.error('Error adding or updating document:', (error as Error).message);
      return false;
    }
  }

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

  /** Opens an empty database in its place unless `staysDeleted`. */
  async destroy(staysDeleted = false): Promise<void> {
    this.held.clear();
    try {
      await this.db.delete();
      if (!staysDeleted) this.opened = this.open();
    } catch (error) {
      console.error('Error deleting database', (error as Error).message);
    }
  }
}
