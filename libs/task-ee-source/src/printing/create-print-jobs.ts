import type { MobilePrinters } from '@mobile/material-consult-source';
import type { IPrintJob, ITask } from '@mobile/ondra-br-common-components';

interface PrintSettings {
  printerType?: IPrintJob['printer_type'];
  selectedPrinter?: string;
  mobilePrinters?: MobilePrinters;
  /** Labels of each product, by the task's hash. */
  quantities: Record<string, number>;
}

/**
 * One job for each task. On a mobile printer, products without a number of labels are left out. For Pricefy it is 0:
 * the user chooses none.
 */
export function createPrintJobs(tasks: ITask[], settings: PrintSettings): IPrintJob[] {
  const { printerType, selectedPrinter, mobilePrinters, quantities } = settings;
  if (!printerType) return [];
  const jobs = tasks.map((task) => ({
    ...task,
    quantity_labels_sent: quantities[task.hash] ?? 0,
    printer_type: printerType,
    mobile_printer: selectedPrinter,
    tags_types_available: mobilePrinters?.labels.map(({ ZLAY_COD, ZLAY_DESC }) => ({
      id: ZLAY_COD,
      label: ZLAY_DESC,
    })),
  }));
  return jobs.filter((job) => printerType === 'pricefy' || job.quantity_labels_sent > 0);
}
