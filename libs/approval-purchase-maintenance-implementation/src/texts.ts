import { br } from '@mobile/approval-kind';

export const ApprovalLocales = {
  br: {
    ...br,
    MENU_TITLE: 'RC de Manutenção',
    MENU_TITLE_SHORT: 'Requisição',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar esta requisição de compra de manutenção?',
    QUESTION_MODAL_REJECT: 'Deseja rejeitar esta requisição de compra de manutenção?',
    SUCCESS_ACTION_APPROVE: 'Requisição de compra de manutenção aprovada com sucesso',
    SUCCESS_ACTION_REJECT: 'Requisição de compra de manutenção rejeitada com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para a requisição de compra de manutenção',
    ERROR_ACTION_PERM: 'O usuário não possui a função necessária para executar esta ação.',
  },
};
