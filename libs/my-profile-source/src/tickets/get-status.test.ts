import { expect, test } from 'vitest';
import { getStatus } from './get-status';

// What stands after a hyphen doesn't count. Of several known words, the one that stands last in `KEYWORDS` does.
test.each([
  ['Finalizado - Atendimento concluído', 'Fechado'],
  ['FECHADO PELO USUÁRIO', 'Cancelado'],
  ['Cancelado', 'Cancelado'],
  ['Rejeitado pelo aprovador', 'Rejeitado'],
  ['Resolvido', 'Aberto'],
  ['Em atendimento', 'Aberto'],
  ['', 'Aberto'],
  [undefined, 'Aberto'],
  [null, 'Aberto'],
  ['Rejeitado e finalizado', 'Fechado'],
  ['Cancelado, resolvido', 'Aberto'],
  ['Em análise - finalizado', 'Aberto'],
])('the status "%s" is shown as %s', (status, label) => expect(getStatus(status)).toBe(label));
