import { br } from '@mobile/approval-kind';

export const ApprovalLocales = {
  br: {
    ...br,
    MENU_TITLE: 'Pedido Fico',
    MENU_TITLE_SHORT: 'Pedido',
    LABEL_PAYMENT_COND: 'Prazo pag',
    LABEL_DELIVERY_DATE: 'Entrega',
    ERROR_LOAD_LINES: 'Não foi possível carregar os textos do pedido',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar este pedido de compra fico?',
    QUESTION_MODAL_TRASH: 'Deseja descartar este pedido de compra fico?',
    SUCCESS_ACTION_APPROVE: 'Pedido de compra aprovado com sucesso',
    SUCCESS_ACTION_DISCARD: 'Pedido de compra descartado com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para o pedido de compra',
  },
};
