import { createLocalize } from '@mobile/approval-kind';

export const localize = createLocalize({
  br: {
    MENU_TITLE: 'Requisição de Compra',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar esta requisição de compra?',
    QUESTION_MODAL_REJECT: 'Deseja rejeitar esta requisição de compra?',
    SUCCESS_ACTION_APPROVE: 'Requisição de compra aprovada com sucesso',
    SUCCESS_ACTION_REJECT: 'Requisição de compra rejeitada com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para a requisição de compra',
  },
  en: {
    MENU_TITLE: 'Purchase Requisition',
    QUESTION_MODAL_APPROVE: 'Do you want to approve this purchase requisition?',
    QUESTION_MODAL_REJECT: 'Do you want to reject this purchase requisition?',
    SUCCESS_ACTION_APPROVE: 'Purchase requisition approved successfully',
    SUCCESS_ACTION_REJECT: 'Purchase requisition rejected successfully',
    ERROR_ACTION: 'Error while executing the action for the purchase requisition',
  },
});
