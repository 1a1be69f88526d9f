import PDFDocument from 'pdfkit';
import { createRowLayout, PADDING, type PdfColumn } from './create-row-layout';
import { fitWidths } from './fit-widths';
import { runInChunks } from './run-in-chunks';
import { type Font, getFont, type TableRow } from './table-row';
import { createTypeface, type Typeface } from './typeface';

interface Table {
  title: string;
  /** Heads every page. */
  columnTitles: TableRow;
  /** Rows that share a page. They are gone through twice: to be measured, and to be drawn. */
  blocks(): Iterable<TableRow[]>;
}

/** In points, as all lengths here. Far wider than paper: a task has 22 columns. */
const PAGE = { width: 2800, height: 1200, margin: 40 };
const BOTTOM = PAGE.height - PAGE.margin;
const TITLE_SIZE = 18;
const TEXT_SIZE = 12;

async function placeColumns(
  { columnTitles, blocks }: Table,
  typefaces: Record<Font, Typeface>,
): Promise<PdfColumn[]> {
  const widths = columnTitles.cells.map(() => 0);
  const measure = (row: TableRow) => {
    const { widthOf } = typefaces[getFont(row)];
    for (const [index, text] of row.cells.entries()) {
      widths[index] = Math.max(widths[index] ?? 0, Math.ceil(widthOf(text)));
    }
  };
  measure(columnTitles);
  await runInChunks(blocks(), (rows) => rows.forEach(measure));
  const room = PAGE.width - 2 * PAGE.margin - widths.length * 2 * PADDING.x;
  let edge = PAGE.margin;
  return fitWidths(widths, room).map((width) => {
    const left = edge + PADDING.x;
    edge = left + width + PADDING.x;
    return { left, width };
  });
}

/** A table on as many pages as it takes. Each is packed as soon as it is full. */
export async function drawTable(table: Table, fonts: Record<Font, ArrayBuffer>): Promise<Blob> {
  const pdf = new PDFDocument({
    size: [PAGE.width, PAGE.height],
    margin: PAGE.margin,
    // Without this, the generator loads a font of its own, which the table doesn't use.
    font: '',
    lang: 'pt-BR',
    info: { Title: table.title },
  });
  const parts: BlobPart[] = [];
  pdf.on('data', (part) => parts.push(part));
  const hasEnded = new Promise((resolve) => pdf.on('end', resolve));
  pdf.registerFont('regular', fonts.regular).registerFont('bold', fonts.bold);

  pdf.font('bold', TITLE_SIZE).text(table.title, { align: 'center' }).moveDown();
  let top = pdf.y;

  const typefaces = {
    regular: createTypeface(pdf, 'regular', TEXT_SIZE),
    bold: createTypeface(pdf, 'bold', TEXT_SIZE),
  };
  const layOutRow = createRowLayout(typefaces, await placeColumns(table, typefaces));
  const titles = layOutRow(table.columnTitles);
  let content: string[] = [];
  const startTable = (y: number) => {
    content = [titles.write(y)];
    top = y + titles.height;
  };
  // The rows are the PDF's own operators. They go out at once, since the generator takes its time for each piece.
  const endPage = () => pdf.addContent(new TextEncoder().encode(content.join('\n')));
  const startPage = () => {
    endPage();
    pdf.addPage();
    startTable(PAGE.margin);
  };

  startTable(top);
  await runInChunks(table.blocks(), (rows) => {
    const lines = rows.map(layOutRow);
    const height = lines.reduce((sum, line) => sum + line.height, 0);
    if (top + height > BOTTOM) startPage();
    // A block that is higher than a page goes on on the next one.
    for (const line of lines) {
      if (top + line.height > BOTTOM) startPage();
      content.push(line.write(top));
      top += line.height;
    }
  });
  endPage();
  pdf.end();
  await hasEnded;
  return new Blob(parts, { type: 'application/pdf' });
}
