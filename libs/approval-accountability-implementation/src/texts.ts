import { br } from '@mobile/approval-kind';

export const ApprovalLocales = {
  br: {
    ...br,
    MENU_TITLE: 'Prestação de Contas',
    MENU_TITLE_SHORT: 'Prestação',
    WARNING_INFO:
      'Prezado gestor, antes de aprovar a solicitação, certifique-se que a prestação de contas e comprovantes estão de acordo com a política da empresa.',
    LABEL_START_DATE: 'Início',
    LABEL_END_DATE: 'Fim',
    LABEL_JUSTIFY: 'Motivo',
    LABEL_OBSERVATION: 'Observações',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar esta prestação de contas no valor de {{s}}?',
    QUESTION_MODAL_REJECT: 'Deseja rejeitar esta prestação de contas no valor de {{s}}?',
    QUESTION_MODAL_GIVEBACK: 'Deseja devolver esta prestação de contas no valor de {{s}}?',
    SUCCESS_ACTION_APPROVE: 'Prestação de contas aprovada com sucesso',
    SUCCESS_ACTION_REJECT: 'Prestação de contas rejeitada com sucesso',
    SUCCESS_ACTION_GIVEBACK: 'Prestação de contas devolvida com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para a prestação de contas',
  },
};
