import type { IPriceAudit } from './price-audit';

/** Unanswered while there is none. */
export interface Answers {
  needsRestocking?: boolean;
  isLabelRight?: boolean;
}

/** The same answer a second time takes it back. */
export const answer = (answers: Answers, key: keyof Answers, value: boolean): Answers => ({
  ...answers,
  [key]: answers[key] === value ? undefined : value,
});

const LABEL_BY_HAND = 11;

/** What the answers so far lead to. */
export function announcement(
  { needsRestocking, isLabelRight }: Answers,
  format?: number,
): string | undefined {
  if (needsRestocking) {
    const restocking = 'Será criada a tarefa de reabastecimento';
    return isLabelRight === false ? `${restocking} e emissão de etiqueta` : restocking;
  }
  if (isLabelRight !== false) return undefined;
  return format === LABEL_BY_HAND
    ? 'É necessário trocar a etiqueta de preço'
    : 'Será criada a tarefa de emissão de etiqueta';
}

export function consequence({ needsRestocking, isLabelRight }: Answers): string {
  const alerts = [
    ...(needsRestocking ? ['reabastecimento'] : []),
    ...(isLabelRight ? [] : ['emissão de etiqueta']),
  ];
  return alerts.length > 0
    ? `Ao confirmar será criado um alerta de ${alerts.join(' e ')}.`
    : 'Ao confirmar o alerta será finalizado.';
}

/** The task as it is closed; nothing while a question is open. */
export function audited(
  task: IPriceAudit,
  { needsRestocking, isLabelRight }: Answers,
): IPriceAudit | undefined {
  if (needsRestocking === undefined || isLabelRight === undefined) return undefined;
  return {
    ...task,
    create_new_rg_task: needsRestocking,
    create_new_ee_task: !isLabelRight,
    is_label_wright: isLabelRight,
  };
}
