import { XButton, XFooter } from '@team_tovi/kelpa';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** Hands over what the page lists, as a document. */
export const ReportButton = () => (
  <XFooter>
    <XButton
      text="Relatório"
      icon="download-outline"
      type="solid"
      size="xl"
      onClick={useTaskAE().generateExcelReport}
    />
  </XFooter>
);
