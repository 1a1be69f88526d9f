import type { Font } from './table-row';

type Pdf = PDFKit.PDFDocument;

interface Glyph {
  /** As it stands in a text of the file. */
  code: string;
  width: number;
}

export interface PlacedText {
  text: string;
  left: number;
  baseline: number;
}

export interface Typeface {
  widthOf(text: string): number;
  /** The PDF operators that draw the texts. */
  write(texts: PlacedText[]): string;
}

/** What the generator gives for a letter that the font lacks, such as an emoji in a remark. */
const UNKNOWN_GLYPH = '0000';
const EMPTY_GLYPH: Glyph = { code: '', width: 0 };

/** The generator's own record of an embedded font, which its types leave out. */
interface EmbeddedFont {
  id: string;
  ref(): unknown;
  /**
   * Takes the letters into the file, and gives their numbers there, each in four hexadecimal digits. Some letters, such
   * as "Ũ", have two: one for the accent.
   */
  encode(text: string): [numbers: string[], positions: unknown];
}

/** Bytes that stand for themselves in a text of the file. All others are written in octal digits. */
const isPlain = (byte: number) => byte < 128 && !'\r\\()'.includes(String.fromCharCode(byte));

/** @param digits the byte in two hexadecimal digits */
function writeByte(digits: string): string {
  const byte = Number.parseInt(digits, 16);
  return isPlain(byte) ? String.fromCharCode(byte) : `\\${byte.toString(8).padStart(3, '0')}`;
}

const round = (points: number) => Math.round(points * 1000) / 1000;

/**
 * Writes and measures text letter by letter. For a hundred thousand texts, the PDF generator's own layout takes several
 * times as long, and writes twice as much.
 */
export function createTypeface(pdf: Pdf, name: Font, size: number): Typeface {
  const font = (pdf.font(name) as Pdf & { _font: EmbeddedFont })._font;
  const glyphs = new Map<string, Glyph>();

  function getGlyph(letter: string): Glyph {
    const known = glyphs.get(letter);
    if (known) return known;
    const digits = font.encode(letter)[0].join('');
    const width = pdf.font(name, size).widthOfString(letter);
    const glyph =
      digits === UNKNOWN_GLYPH ? EMPTY_GLYPH : { code: digits.replaceAll(/../g, writeByte), width };
    glyphs.set(letter, glyph);
    return glyph;
  }

  const encode = (text: string) => {
    let codes = '';
    for (const letter of text) codes += getGlyph(letter).code;
    return codes;
  };
  return {
    widthOf(text) {
      let width = 0;
      for (const letter of text) width += getGlyph(letter).width;
      return width;
    },
    write(texts) {
      pdf.page.fonts[font.id] ??= font.ref();
      // On the generator's pages, heights count downwards. Letters would stand on their heads without the -1.
      let content = `BT /${font.id} ${size} Tf 1 0 0 -1 0 0 Tm`;
      let last = { x: 0, y: 0 };
      for (const { text, left, baseline } of texts) {
        const position = { x: round(left), y: round(baseline) };
        // Each place is told from the one before. That is short, and the same in all rows.
        content += `\n${round(position.x - last.x)} ${round(last.y - position.y)} Td(${encode(text)})Tj`;
        last = position;
      }
      return `${content} ET`;
    },
  };
}
