import { br } from '@mobile/approval-kind';

export const ApprovalLocales = {
  br: {
    ...br,
    MENU_TITLE: 'Requisição de Compra',
    MENU_TITLE_SHORT: 'Requisição',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar esta requisição de compra?',
    QUESTION_MODAL_REJECT: 'Deseja rejeitar esta requisição de compra?',
    SUCCESS_ACTION_APPROVE: 'Requisição de compra aprovada com sucesso',
    SUCCESS_ACTION_REJECT: 'Requisição de compra rejeitada com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para a requisição de compra',
  },
};
