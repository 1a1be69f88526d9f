import { XButton, XFooter } from '@team_tovi/kelpa';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** Gives the user all that the page lists as a document. */
export function ReportButton() {
  const { generateExcelReport, tasksMissing } = useTaskAE();
  return (
    <XFooter>
      <XButton
        text="Relatório"
        icon="download-outline"
        type="solid"
        size="xl"
        disabled={tasksMissing !== undefined}
        onClick={generateExcelReport}
      />
    </XFooter>
  );
}
