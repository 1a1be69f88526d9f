import { notify, withOverlay } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';
import { getMime, isNativePhone, openFile } from '@mobile/platform';
import type { IStockAdjustment } from '../stock-adjustment';

interface Report {
  tasks: IStockAdjustment[];
  store: IStore;
  handleAnalytics(event: string): void;
}

const FILE_NAME = 'relatorio-ajuste-estoque.pdf';

async function createReport({ tasks, store, handleAnalytics }: Report) {
  const { drawReport } = await import('./draw-report');
  const report = await drawReport(tasks, store);
  if (!report.size) throw new Error('The report is empty');
  const opening = openFile({ name: FILE_NAME, bytes: report, type: getMime('pdf') });
  // Only a phone opens the report. `opening` may last until the viewer is closed.
  if (isNativePhone()) handleAnalytics('TASK_AE_MANAGEMENT_REPORT');
  return opening;
}

/** Makes a PDF of the tasks and hands it to the phone's viewer, or to the browser's downloads. */
export const openPdfReport = (report: Report): Promise<void> =>
  withOverlay('Gerando...', async (painted) => {
    // Or the overlay would show only after the work.
    await painted;
    try {
      await createReport(report);
    } catch (error) {
      console.error('The report was not made:', error);
      notify('error', 'Erro ao gerar o arquivo');
    }
  });
