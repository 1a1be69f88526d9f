import type { FollowUpKind, RaiseOutcome } from './raise-task';

/**
 * `name` stands within a sentence. `pending`: the product has an open task of the kind already. `failed`: none could be
 * raised, and the alert stays open.
 */
export const FOLLOW_UP_TEXTS = {
  rg: {
    name: 'reabastecimento',
    pending: 'Já há um alerta de reabastecimento pendente para esse produto.',
    failed: 'Não foi possível criar o alerta para reabaster e encerrar a tarefa.',
  },
  ae: {
    name: 'ajuste de estoque',
    pending: 'Já há um alerta de ajuste de estoque em andamento para esse produto.',
    failed: 'Não foi possível criar o alerta de ajuste de estoque e encerrar a tarefa.',
  },
  ee: {
    name: 'emissão de etiqueta',
    pending: 'Já há um alerta de emissão de etiqueta pendente para esse produto.',
    failed: 'Não foi possível criar a emissão de etiqueta e encerrar a tarefa.',
  },
} satisfies Record<FollowUpKind, object>;

/** For a closed task whose follow-up could not be raised. */
export function followUpFailureText(kind: FollowUpKind, raised: RaiseOutcome): string {
  const { name } = FOLLOW_UP_TEXTS[kind];
  if (raised === 'unknown') {
    return `Não se sabe se a tarefa de ${name} foi criada. O aplicativo confere isso quando for aberto de novo.`;
  }
  if (raised === 'failed') {
    return `A tarefa de ${name} ainda não foi criada. O aplicativo tenta de novo quando for aberto.`;
  }
  // It was refused, and another try would change nothing.
  return `A tarefa de ${name} não foi criada. Crie-a na consulta do produto.`;
}
