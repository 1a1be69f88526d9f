import { XButton, XFooter } from '@team_tovi/kelpa';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

export function ReportButton() {
  const { generateExcelReport: openPdfReport, tasksMissing } = useTaskAE();
  return (
    <XFooter>
      <XButton
        text="Relatório"
        icon="download-outline"
        type="solid"
        size="xl"
        disabled={tasksMissing !== undefined}
        onClick={openPdfReport}
      />
    </XFooter>
  );
}
