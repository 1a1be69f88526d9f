import { readFile } from 'node:fs/promises';
import { inflateSync } from 'node:zlib';

/** Bytes of a text, of which some are written in octal digits. */
const bytesOf = (text: string): Buffer =>
  Buffer.from(
    text.replaceAll(/\\(\d{3})/g, (_, digits) => String.fromCharCode(Number.parseInt(digits, 8))),
    'latin1',
  );

/** The pages of a PDF that the app made, each as its texts in the order in which they were written. */
export async function readPdf(path: string): Promise<string[][]> {
  const file = await readFile(path, 'latin1');
  const objects = new Map(
    [...file.matchAll(/^(\d+) 0 obj\n(.*?)\nendobj$/gms)].map(([, id, body = '']) => [id, body]),
  );
  /** The object to which another one refers by this name. */
  const refer = (body: string, name: string) =>
    objects.get(new RegExp(`/${name} (\\d+) 0 R`).exec(body)?.[1]) ?? '';
  /** The text in the compressed part of an object. */
  const unpack = (body: string) =>
    inflateSync(Buffer.from(body.split('stream\n')[1] ?? '', 'latin1')).toString('latin1');

  /** Texts are written in codes. Each font has a table of its own with the letters for them. */
  const letters = new Map<string, string[]>();
  const lettersOf = (resources: string, font: string) => {
    const known = letters.get(font);
    if (known) return known;
    const table = unpack(refer(refer(resources, font), 'ToUnicode'));
    const codes = [...(/\[(.*)\]/s.exec(table)?.[1] ?? '').matchAll(/<(.*?)>/g)];
    const found = codes.map(([, code = '']) =>
      String.fromCodePoint(...code.split(' ').map((unit) => Number.parseInt(unit || '0', 16))),
    );
    letters.set(font, found);
    return found;
  };

  const pages = [...objects.values()].filter((body) => /\/Type \/Page$/m.test(body));
  return pages.map((page) => {
    const resources = refer(page, 'Resources');
    let known: string[] = [];
    // `Tf` chooses a font, `Tj` and `TJ` write a text in it. Each letter has a number of two bytes.
    return [
      ...unpack(refer(page, 'Contents')).matchAll(
        /\/(F\d+) \S+ Tf|\[<(\w*)> 0\] TJ|\(((?:[^\\)]|\\\d{3})*)\)Tj/g,
      ),
    ].flatMap(([, font, digits, text = '']) => {
      if (font) known = lettersOf(resources, font);
      const written = digits === undefined ? bytesOf(text) : Buffer.from(digits, 'hex');
      const numbers = Array.from({ length: written.length / 2 }, (_, at) =>
        written.readUInt16BE(2 * at),
      );
      const read = numbers.map((number) => known[number] ?? '?').join('');
      return font ? [] : [read];
    });
  });
}
