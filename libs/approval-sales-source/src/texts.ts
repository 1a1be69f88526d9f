import { br } from '@mobile/approval-kind';

export const texts = {
  ...br,
  MENU_TITLE: 'Vendas Atacado',
  MENU_TITLE_SHORT: 'Ordem',
  QUESTION_MODAL_APPROVE: 'Deseja aprovar esta ordem de venda?',
  QUESTION_MODAL_REJECT: 'Deseja rejeitar esta ordem de venda?',
  SUCCESS_ACTION_APPROVE: 'Ordem de venda aprovada com sucesso',
  SUCCESS_ACTION_REJECT: 'Ordem de venda rejeitada com sucesso',
  ERROR_ACTION: 'Erro ao efetuar a ação para o pedido de venda',
};
