import { XButton, XFooter } from '@team_tovi/kelpa';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** Makes a PDF of all that the page lists, despite the name `generateExcelReport`. */
export function ReportButton() {
  const { generateExcelReport: openReport, tasksMissing } = useTaskAE();
  return (
    <XFooter>
      <XButton
        text="Relatório"
        icon="download-outline"
        type="solid"
        size="xl"
        disabled={tasksMissing !== undefined}
        onClick={openReport}
      />
    </XFooter>
  );
}
