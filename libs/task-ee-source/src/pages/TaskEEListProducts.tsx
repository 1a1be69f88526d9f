import {
  capitalize,
  type ITask,
  number2Currency,
  taskExpire,
} from '@mobile/ondra-br-common-components';
import { ProductList, TASK_KINDS, WITHOUT_CURVE } from '@mobile/task-kind';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useLayoutEffect, useRef } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { originTags } from '../label-tags';
import { PrinterDialogs } from '../printing/PrinterDialogs';
import { usePrinterChoice } from '../printing/use-printer-choice';

const rowProps = (task: ITask) => ({
  ...WITHOUT_CURVE,
  price: number2Currency(task.current_price ?? undefined),
  upperStates: taskExpire(task),
  states: originTags(task),
  // A tap on the picture prints, like one on the rest of the row.
  disablePreview: true,
});

/** One section's tasks, from which the user chooses the labels to print. */
export function TaskEEListProducts() {
  const state = useTaskEE();
  const { selection, logSelected, selectedSection, filteredTasks } = state;
  const { setQuantities, setPrinterType } = state;
  const choice = usePrinterChoice();
  // Each visit starts with nothing selected. `clearAndEnd` is new at each render, so the effect can't depend on it.
  const endSelection = useRef(selection.clearAndEnd);
  useLayoutEffect(() => {
    endSelection.current();
    setQuantities({});
    setPrinterType(undefined);
  }, [setQuantities, setPrinterType]);

  const toggleAll = () => {
    selection.toggleAll();
    // For the analytics. `selected` is from before the tap: if some were missing, all are selected now.
    if (selection.selected.length < filteredTasks.length) filteredTasks.forEach(logSelected);
  };
  const printOne = (task: ITask) => {
    // Labels whose printer dialogs were closed stay selected, and are printed together with this one.
    if (!selection.isSelected(task)) selection.toggle(task);
    void choice.start();
  };
  return (
    <>
      <ProductList
        state={{
          ...state,
          // Sections come in capital letters.
          selectedSection: selectedSection && {
            ...selectedSection,
            description: capitalize(selectedSection.description) ?? '',
          },
        }}
        tasks={filteredTasks}
        rowProps={rowProps}
        selection={{ ...selection, toggleAll }}
        onTap={printOne}
        title={TASK_KINDS.ee.title}
        subtitle="Central de Tarefas"
        path="/task/ee"
        eventPrefix="TAREF_EE"
        footer={
          selection.isActive && (
            <XFooter>
              <XButton
                text="Seguinte"
                type="solid"
                size="xl"
                disabled={selection.selected.length === 0}
                onClick={choice.start}
              />
            </XFooter>
          )
        }
      />
      <PrinterDialogs choice={choice} />
    </>
  );
}
