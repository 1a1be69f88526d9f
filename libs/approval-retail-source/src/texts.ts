import { br } from '@mobile/approval-kind';

export const texts = {
  ...br,
  MENU_TITLE: 'Pedidos Retail',
  MENU_TITLE_SHORT: 'Pedido',
  QUESTION_MODAL_APPROVE: 'Deseja aprovar este pedido de compra retail?',
  QUESTION_MODAL_REJECT: 'Deseja rejeitar este pedido de compra retail?',
  SUCCESS_ACTION_APPROVE: 'Pedido de compra retail aprovado com sucesso',
  SUCCESS_ACTION_REJECT: 'Pedido de compra retail rejeitado com sucesso',
  ERROR_ACTION: 'Erro ao efetuar a ação para o pedido de compra retail',
};
