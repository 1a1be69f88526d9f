import { useSelection } from '@mobile/feature-kit';
import type { MobilePrinters } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import type { IPrintJob, ITask } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';
import { COMMON_FILTERS, type ListRules, TASK_KINDS, useTaskList } from '@mobile/task-kind';
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';

const RULES: ListRules = { filters: COMMON_FILTERS };
const NO_TASKS: ITask[] = [];
const keyOf = ({ hash }: ITask) => hash;

interface StorePrinters extends MobilePrinters {
  store: string;
}

/** What the pages share: the tasks for new labels, which are chosen, and how they will be printed. */
function useEEState() {
  const { store, handleAnalytics } = useProfile();
  const { taskCenter, tasksMissing } = useTasks();
  // Until this store's tasks are there, `taskCenter` may hold another's.
  const tasks = (!tasksMissing && taskCenter.ee?.tasks) || NO_TASKS;
  const list = useTaskList(tasks, RULES, TASK_KINDS.ee.defaultOrder);

  const [printerType, setPrinterType] = useState<IPrintJob['printer_type']>();
  const logSelected = useCallback(
    ({ ean }: ITask) => handleAnalytics('TAREF_EE_PROD_SELECT', { ean, printerType }),
    [handleAnalytics, printerType],
  );
  const selection = useSelection({ items: list.filteredTasks, keyOf, onAdd: logSelected });
  /** Labels of each product, by the task's hash. */
  const [quantities, setQuantities] = useState<Record<string, number>>({});
  /** The name of the mobile printer. */
  const [selectedPrinter, setSelectedPrinter] = useState<string>();
  const [mobilePrinters, setMobilePrinters] = useState<StorePrinters>();

  return {
    store,
    handleAnalytics,
    tasksMissing,
    ...list,
    selection,
    /** For "select all", which the selection itself doesn't log. */
    logSelected,
    quantities,
    setQuantities,
    printerType,
    setPrinterType,
    selectedPrinter,
    setSelectedPrinter,
    mobilePrinters: mobilePrinters?.store === store?.Loja.id ? mobilePrinters : undefined,
    setMobilePrinters,
  };
}

const EEContext = createContext({} as ReturnType<typeof useEEState>);

export const EEProvider = ({ children }: { children: ReactNode }) => (
  <EEContext value={useEEState()}>{children}</EEContext>
);

export const useTaskEE = () => useContext(EEContext);
