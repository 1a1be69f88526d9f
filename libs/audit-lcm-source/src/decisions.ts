import type { IStore } from '@mobile/ondra-br-common-components';
import { hasStockAndLabelTasks, LABEL_BY_HAND_TEXT } from '@mobile/task-kind';
import type { IPriceAudit } from './price-audit';

/** A question without an answer is absent. */
export interface Answers {
  needsRestocking?: boolean;
  isLabelRight?: boolean;
}

/** Tapping the same answer a second time takes it back. */
export const toggleAnswer = (answers: Answers, key: keyof Answers, value: boolean): Answers => ({
  ...answers,
  [key]: answers[key] === value ? undefined : value,
});

type Format = Pick<IStore, 'format_id'>;

/** Which tasks the answers lead to, and what is done by hand. Some stores lack label tasks, none restocking tasks. */
function nextSteps({ needsRestocking, isLabelRight }: Answers, store?: Format) {
  const isLabelWrong = isLabelRight === false;
  const isByHand = isLabelWrong && !hasStockAndLabelTasks(store);
  const tasks = [
    ...(needsRestocking ? ['reabastecimento'] : []),
    ...(isLabelWrong && !isByHand ? ['emissão de etiqueta'] : []),
  ];
  return { tasks: tasks.join(' e '), byHand: isByHand ? [LABEL_BY_HAND_TEXT] : [] };
}

/** Stands below the questions. */
export function describeNextSteps(answers: Answers, store?: Format): string {
  const { tasks, byHand } = nextSteps(answers, store);
  return [...(tasks ? [`Será criada a tarefa de ${tasks}`] : []), ...byHand].join('. ');
}

/** Stands in the last dialog. */
export function confirmationText(answers: Answers, store?: Format): string {
  const { tasks, byHand } = nextSteps(answers, store);
  const end = tasks ? `será criado um alerta de ${tasks}` : 'o alerta será finalizado';
  return `${[`Ao confirmar ${end}`, ...byHand].join('. ')}.`;
}

/** The audit with its answers; `undefined` while a question is open. */
export function auditWithAnswers(
  task: IPriceAudit,
  { needsRestocking, isLabelRight }: Answers,
): IPriceAudit | undefined {
  if (needsRestocking === undefined || isLabelRight === undefined) return undefined;
  return {
    ...task,
    create_new_rg_task: needsRestocking,
    // Only notes the answer: in stores without label tasks, `FOLLOW_UPS` raises none.
    create_new_ee_task: !isLabelRight,
    is_label_wright: isLabelRight,
  };
}
