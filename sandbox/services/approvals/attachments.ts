import { textHash } from '../../server/random';
import { tutorial } from '../auth/tutorial';

/** One green dot. */
const PICTURE =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** One file of every sort. `tutorial` is only there because it is a PDF that can be read. */
const FILES = [
  { name: 'Nota fiscal', mime: 'PDF', content: tutorial },
  { name: 'Recibo do táxi', mime: 'png', content: () => Buffer.from(PICTURE, 'base64') },
  { name: 'Cotações', mime: 'csv', content: () => Buffer.from('fornecedor;valor\nA;10\nB;12\n') },
  { name: 'Digitalização', mime: 'pdf', content: () => Buffer.alloc(0) },
  { name: 'Planta da loja', mime: 'dwg', content: () => Buffer.from('AC1032') },
  // A file may come without a name.
  { name: undefined, mime: 'pdf', content: tutorial },
];

const PREFIX = 'FOL34/0000';

/** The attachments of a document. Some have none; all others have one of every sort, also of those that don't open. */
export function filesOf(document: string) {
  if (textHash(document) % 4 === 0) return [];
  return FILES.map(({ name, mime }, i) => ({
    fileId: `${PREFIX}${i}`,
    ...(name && { fileName: `${name}.${mime.toLowerCase()}` }),
    fileMime: mime,
  }));
}

export function contentOf(fileId: string): { data: number[] } | undefined {
  const file = FILES[Number(fileId.slice(PREFIX.length))];
  return file && fileId.startsWith(PREFIX) ? { data: [...file.content()] } : undefined;
}
