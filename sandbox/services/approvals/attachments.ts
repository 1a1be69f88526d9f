import { textHash } from '../../server/random';
import { createTutorialPdf } from '../auth/tutorial';
import { GREEN_DOT } from '../pictures/green-dot';

/** One file of every type, which the ERP writes in any letter case. The tutorial is just a PDF that can be read. */
const FILES = [
  { name: 'Nota fiscal', mime: 'PDF', read: createTutorialPdf },
  { name: 'Recibo do táxi', mime: 'png', read: () => Buffer.from(GREEN_DOT, 'base64') },
  { name: 'Cotações', mime: 'csv', read: () => Buffer.from('fornecedor;valor\nA;10\nB;12\n') },
  { name: 'Digitalização', mime: 'pdf', read: () => Buffer.alloc(0) },
  { name: 'Planta da loja', mime: 'dwg', read: () => Buffer.from('AC1032') },
  // A file may come without a name.
  { name: undefined, mime: 'pdf', read: createTutorialPdf },
];

/** The ERP's ids have a slash, which has to be escaped in addresses. */
const ID_PREFIX = 'FOL34/0000';

/** Some documents have none, all others one of every type, also of those that don't open. */
export function listAttachments(document: string) {
  if (textHash(document) % 4 === 0) return [];
  return FILES.map(({ name, mime }, i) => ({
    fileId: `${ID_PREFIX}${i}`,
    ...(name && { fileName: `${name}.${mime.toLowerCase()}` }),
    fileMime: mime,
  }));
}

export function readAttachment(fileId: string): { data: number[] } | undefined {
  const file = FILES[Number(fileId.slice(ID_PREFIX.length))];
  return file && fileId.startsWith(ID_PREFIX) ? { data: [...file.read()] } : undefined;
}
