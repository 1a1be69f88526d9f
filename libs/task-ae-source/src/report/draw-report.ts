import regularFont from '@fontsource/open-sans/files/open-sans-latin-400-normal.woff?url';
import boldFont from '@fontsource/open-sans/files/open-sans-latin-700-normal.woff?url';
import type { IStore } from '@mobile/ondra-br-common-components';
import type { IStockAdjustment } from '../stock-adjustment';
import { drawTable } from './pdf-table';
import { createTaskRows, REPORT_TITLES } from './report-rows';

async function loadFont(address: string): Promise<ArrayBuffer> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`No font: ${response.status}`);
  return response.arrayBuffer();
}

/** The tasks with all that was done to them, as a PDF. */
export async function drawReport(tasks: IStockAdjustment[], store: IStore): Promise<Blob> {
  const [regular, bold] = await Promise.all([loadFont(regularFont), loadFont(boldFont)]);
  const table = {
    title: 'Relatório de Ajuste de Estoque',
    columnTitles: REPORT_TITLES,
    // One task at a time: the table pauses in between, so that the phone can answer.
    *blocks() {
      for (const task of tasks) yield createTaskRows(task, store);
    },
  };
  return drawTable(table, { regular, bold });
}
